import { prefab } from "#layout";
import type { View } from "../../shared/battle";
import type { ContainerProps, FieldValue } from "../../shared/layout/format";
import type { Child } from "../../shared/layout/jsx-runtime";

type Props = ContainerProps & {
  /** What the view's script finds set. */
  fields?: Record<string, FieldValue>;
  /** The view's script; the one of its name when left out. */
  script?: string;
};

/** The file of a battle's view: it fills the screen, and the script of its name drives it. */
export const battleView = (
  name: keyof typeof View,
  { fields, script = name, ...props }: Props,
  ...children: Child[]
) =>
  prefab(
    `resources/prefab/ui/${name}.lh`,
    <component name={name} width={750} height={1334} left={0} right={0} top={0} bottom={0} {...props}>
      {children}
      <script id={script} fields={fields} />
    </component>,
  );
