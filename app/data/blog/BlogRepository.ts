import { blogPostRecord } from "../../domain/catalog/contentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClassArray } from "../../gateway/transformClass";
import { createRepository, get } from "../repository";

export const BlogRepository = createRepository({
  getBlogs: () => transformClassArray(get(MagentoResource.Blog.GetBlogs()), blogPostRecord),
});
