import type {} from '@/core/host/miniGame';
import type { Stage } from '@/engine/stage';

/** What the launch page, the app's shell and mini-game hosts put on the page for the start of the client. */
declare module '@/core/launch/page' {
  interface MiniGameApi {
    openid?: string;
    invitationId?: string;
    systemParam?: { platform?: string };
  }

  interface PageValues {
    // The launch page; see `launch.ts`.
    /** 0 selects the compressed bundle. */
    debug?: number;
    /** The resource folder inside the app. */
    assetsUrl?: string;
    /** The folder of newer copies of resources. */
    assetCnd?: string;
    /** The newest version of the resources, and the one inside the app. */
    cdnAssetVersion?: string;
    RVersion?: string;
    /** Resource key to the version of its newest copy. */
    baseVLib?: Readonly<Record<string, string>>;
    /**
     * The versions of the files beside the page, by folder and name, as `npm run build` has listed them: their addresses
     * stay until they change.
     */
    fileVersions?: Readonly<Record<string, Readonly<Record<string, string>>>>;
    /** The version of an iOS app. */
    Vversion?: string;
    showLoadProgress?(percent: number, text?: string): void;
    removeLoad?(): void;
    refreshPage?(): void;
    /** `failed` gets false for a script that is very late and may still come. */
    loadScriptFromUrl?(url: string, done: () => void, failed?: (isFinal: boolean) => void): void;
    loadScriptFromMemory?(text: string, done: () => void): void;
    /** The engine bundle's: starts the client on the page's player element. */
    runEngine?(): Promise<void>;
    /** For the host: how far the start has come. */
    LOADING_STATUS?: string;
    LOGIN_STATUS?: string;
    /** Where the host's scripts raise events for the client. */
    stage?: Stage;

    // Mini-game hosts.
    /** Content version, and resource key to the folder of its version. */
    gVer?: string | number;
    verLib?: Readonly<Record<string, string>>;
    baseUrl?: string;
    /** 1 on the WeChat host. */
    mirevo?: { mCode?: number };
    /** The launch has to check the player's age. */
    doShiming?: boolean;
    params?: { pf?: string };
  }
}

declare module '@/core/host/miniGame' {
  interface MiniGameHost {
    loadSubpackage?(request: { name: string; success: () => void; fail: () => void }): void;
    showModal?(dialog: {
      title: string;
      content: string;
      confirmText: string;
      showCancel: boolean;
      success: () => void;
    }): void;
    exitApp?(): void;
    /** Takes the host's own loading picture away. */
    hideLoading?(): void;
  }
}

export { page } from '@/core/launch/page';
