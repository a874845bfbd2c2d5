import { blogPostRecord } from "../../domain/catalog/contentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClassArray } from "../../gateway/transformClass";
import { get, repository } from "../repository";

export const BlogRepository = repository({
  getBlogs: () => transformClassArray(get(MagentoResource.Blog.GetBlogs()), blogPostRecord),
});
