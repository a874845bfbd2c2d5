import type { BlogPost } from "../../domain/catalog/contentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { get, repository } from "../repository";

export const BlogRepository = repository({
  getBlogs: () => get<BlogPost[]>(MagentoResource.Blog.GetBlogs()),
});
