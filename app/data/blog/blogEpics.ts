import { getBlogs } from "../../state/blog.ts";
import { flow } from "../flow.ts";
import { BlogRepository } from "./BlogRepository.ts";

export const blogEpics = {
  getBlogsEpic: flow(getBlogs, BlogRepository.create().getBlogs),
};
