import type { Tables } from "../../src/shared/tables";
import "../../src/shared/tables/platform";

export default { shieldConfig: {} } satisfies Partial<Tables>;
