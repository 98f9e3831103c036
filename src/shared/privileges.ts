import type { Brought } from "./brought";
import type { Tables } from "./tables";

/** The battle skills of active privileges, each once: rows of `privilegeConfig`, in the order of their sources. */
export function privilegeSkills(
  { privilegeConfig }: Pick<Tables, "privilegeConfig">,
  active: Iterable<number>,
): Brought {
  const skills = new Set<number>();
  for (const id of active) {
    const skill = privilegeConfig[id]?.skillId;
    if (skill) skills.add(skill);
  }
  return { skills: [...skills].map((skill) => [skill, 1]) };
}
