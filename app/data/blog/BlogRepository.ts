import type { BlogPost } from "../../domain/contentRecords.ts";
import { MagentoResource } from "../../gateway/MagentoResource.ts";
import { get, repository } from "../repository.ts";

export const BlogRepository = repository({
  getBlogs: () => get<BlogPost[]>(MagentoResource.Blog.GetBlogs()),
});
