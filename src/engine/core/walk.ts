export * from "../../shared/walk";
