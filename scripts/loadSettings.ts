// Loads the settings of a build from `.env`. Expo's commands do so themselves, but Gradle, Xcode and our own scripts don't.
// Import this file first, because other modules read the settings when they are loaded.

import { join } from "node:path";
import { loadProjectEnv } from "@expo/env";

loadProjectEnv(join(import.meta.dirname, ".."), { mode: process.env.NODE_ENV || "production", silent: true });

// The application can only read settings with this prefix. In browsers, it has no other way to find out its id.
process.env.EXPO_PUBLIC_APPLICATION_ID = process.env.APPLICATION_ID || "";
