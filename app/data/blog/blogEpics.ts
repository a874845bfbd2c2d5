import { getBlogs } from "../../state/blog";
import { flow } from "../flow";
import { BlogRepository } from "./BlogRepository";

export const blogEpics = {
  getBlogsEpic: flow(getBlogs, BlogRepository.create().getBlogs),
};
