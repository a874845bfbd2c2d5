import { getBlogs } from "../../state/blog";
import { createEpic } from "../createEpic";
import { BlogRepository } from "./BlogRepository";

export const blogEpics = {
  getBlogsEpic: createEpic(getBlogs, BlogRepository.create().getBlogs),
};
