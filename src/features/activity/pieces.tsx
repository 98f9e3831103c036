import type { Child } from "../../shared/layout/jsx-runtime";
import { HubPage, trayRows } from "../../ui/layout";

/** A hub's page that is one list, for `ActivityListPage` in code; children stand below it. */
export const ListPage = ({
  item,
  rows = trayRows,
  children,
}: {
  item: string;
  rows?: typeof trayRows;
  children?: Child;
}) => (
  <HubPage>
    <list name="AwardList" item={item} {...rows} lineGap={12} />
    {children}
  </HubPage>
);
