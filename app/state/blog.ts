/*
 * Declares the request for the blog posts with its slice, and exports the action creator and the
 * selector.
 */
import type { BlogPost } from "../domain/catalog/contentRecords";
import { defineFeatureState, defineRequest } from "./feature";

export const blog = defineFeatureState("blogReducers", {
  getBlogs: defineRequest<void, BlogPost[]>("GET_BLOG", "getBlogsReducer"),
});

export const { getBlogs } = blog.creators;

export const { getBlogs: selectGetBlog } = blog.select;
