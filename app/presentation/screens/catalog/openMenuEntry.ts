/*
 * Decides what a tap on a menu entry opens: its children, a product list or a content page.
 */
import { LINK_TYPE_MEGA_MENU } from "../../../config/catalogConstants";
import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { openListing } from "../../../routing/openListing";

const { CATEGORY, CMS_PAGE } = LINK_TYPE_MEGA_MENU;

export function openMenuEntry(entry: MegaMenuNode, openSubmenu?: (children: MegaMenuNode[]) => void): void {
  const { name, children = [], link_type, link_type_data = "" } = entry;
  // Children win over the entry's own link, but only if the caller can show them. Other link types
  // do nothing.
  if (openSubmenu && children.length > 0) openSubmenu(children);
  else if (link_type === CATEGORY) openListing({ nameCategory: name, catId: link_type_data });
  else if (link_type === CMS_PAGE) MainNavigator.openCMSPage(link_type_data);
}
