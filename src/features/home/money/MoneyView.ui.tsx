import { inPackage } from "#layout";
import { MoneyChip } from "../../../ui/layout";

const chip = 186;
const count = 3;
const gap = 6;

export default inPackage("Money", {
  MoneyView: (
    <component width={750} height={1334} touchThrough>
      <component name="Node" width={count * (chip + gap) - gap} height={60} touchThrough visible={false}>
        {Array.from({ length: count }, (_, index) => (
          <MoneyChip name={`Item${index + 1}`} width={chip} x={index * (chip + gap)} />
        ))}
      </component>
    </component>
  ),
});
