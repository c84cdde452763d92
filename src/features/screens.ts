// All screens of all features, so that each opens by its id. A feature lists its own in its `screens.ts`.
import.meta.glob("./*/**/screens.ts", { eager: true });
