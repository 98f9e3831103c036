import { HubPage, trayRows } from "../../ui/layout";

/** A hub's page that is one list, for `ActivityListPage` in code; children stand below it. */
export const ListPage = ({
  item,
  rows = trayRows,
  children,
}: {
  item: string;
  rows?: typeof trayRows;
  children?: unknown;
}) => (
  <HubPage>
    <list name="AwardList" item={item} {...rows} flow="column" lineGap={12} scroll="vertical" />
    {children as never}
  </HubPage>
);
