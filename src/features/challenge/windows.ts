export { ChallengeCommAwardView } from "./ChallengeCommAwardView";
export { ChallengeDetailView } from "./ChallengeDetailView";
export { ChallengeMainView } from "./ChallengeMainView";
