import type { BlogPost } from "../domain/catalog/contentRecords";
import { createFeature, defineRequest } from "./feature";

export const blog = createFeature("blogReducers", {
  getBlogs: defineRequest<void, BlogPost[]>("GET_BLOG", "getBlogsReducer"),
});

export const { getBlogs } = blog.creators;

export const { getBlogs: selectGetBlogs } = blog.select;
