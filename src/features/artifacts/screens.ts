import "./ArtifactsRingItem.ts";
