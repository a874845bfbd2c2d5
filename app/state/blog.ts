import type { BlogPost } from "../domain/catalog/contentRecords";
import { feature, request } from "./feature";

export const blog = feature("blogReducers", {
  getBlogs: request<void, BlogPost[]>("GET_BLOG", "getBlogsReducer"),
});

export const { getBlogs } = blog.creators;

export const { getBlogs: selectGetBlogs } = blog.select;
