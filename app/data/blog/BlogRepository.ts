import { blogPostRecord } from "../../domain/catalog/contentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClassArray } from "../../gateway/transformClass";
import { defineRepository, get } from "../repository";

export const BlogRepository = defineRepository({
  getBlogs: () => transformClassArray(get(MagentoResource.Blog.GetBlogs()), blogPostRecord),
});
