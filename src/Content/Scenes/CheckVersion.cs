using Content.World;

namespace Content.Scenes;

/// <summary>Finds the server, brings the game's files up to date and reads the world's tables. Trouble leads back to its beginning.</summary>
internal static class CheckVersion
{
    [Scene(FlowNode_LoadScene.StartSceneName)]
    private static GameObject[] Scene()
    {
        var root = new GameObject("CheckVersion", typeof(SceneRoot));
        var restart = root.Node<FlowNode_LoadScene>(static n => n.SceneType = FlowNode_LoadScene.SceneTypes.BootScene);
        var connect = root.Node<FlowNode_VrncInit>();
        var check = root.Node<FlowNode_CheckVersion2>().Ignores("Success Offline");
        var download = root.Node<FlowNode_DownloadAssets>(static n => n.UpdateFileList = n.ProgressBar = true);
        var front = Boot.Backdrop(out var sky);
        var preparing = Ui.Text(front, "embed.PREPARING", TextLook.Title).Place(Align.UpperLeft, 70, -250, 700, 50); // where the title has its motto
        preparing.Color = Skin.Ink;
        var terms = AsksForTerms(root, front);
        terms.Switches(UlmyDownloadNotice.PIN_FAIL, preparing, false); // it is the player for whom the game waits
        terms.Switches(UlmyDownloadNotice.PIN_PASS, preparing, true);

        // Who comes for the first time sees the world while he reads. Drawing it would make the others wait longer for the title.
        var world = root.Node<FlowNode_InstantiatePrefab>(static n => n.ResourcePath = TitleWorld.Path);
        terms.Link(UlmyDownloadNotice.PIN_FAIL, world, "Create").Switches("Created", sky, false);
        terms.Link(UlmyDownloadNotice.PIN_PASS, world, "Destroy").Switches("Destroyed", sky, true);
        var tables = root.Node<FlowNode_CheckMasterDataLoadError>();

        // Settings can have the tables come from the server. A store that is filled takes no others; quests are replaced, so they come last.
        var (sent, sentQuests) = (root.Node<FlowNode_ReqMasterParam>(), root.Node<FlowNode_ReqQuestParam>());

        // The scene wakes in one frame and asks for the server in the next: both together would be seen to stop.
        var rest = root.Node<FlowNode_Delay>(static n => n.Timer = 0.01f);
        root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_InitEnvironment>()).Link(MayWrite(root, restart)).Link("Granted", rest, "Start")
            .Link("Finished", connect, "Start Online").Link("Success Online", check)
            .Link("Success Online", terms).Link(UlmyDownloadNotice.PIN_PASS, root.Reports("download_main")).Link(download, "Download")
            .Link("Download complete", sent).Link("Success", root.Node<FlowNode_LoadMasterParam>()).Link(tables).Link("Success", sentQuests).Link("Success", root.Node<FlowNode_LocalNotification>())
            .Link(root.Node<FlowNode_LoadScene>(static n => (n.SceneType, n.SceneName) = (FlowNode_LoadScene.SceneTypes.Replace, "Title")));

        // Whoever has to sign in again keeps the tables, unless there are new ones.
        var fresh = root.Node<FlowNode_ClearMasterParam>();
        connect.Link("Different Assets", fresh);
        check.Link("Different Assets", fresh).Link(download, "Download");
        check.Link("Reset to Title", restart);
        foreach (var node in new FlowNode[] { sent, tables, sentQuests }) node.Link("Failed", restart);

        // Asked anew at once, the server would only say the same again.
        var old = root.Node<FlowNode_EmbedWindowYesNo>(static n => n.m_Msg = "embed.OLD_VERSION");
        old.Link("Yes", root.Node<FlowNode_ShutdownApp>());
        old.Link("No", restart);
        connect.Link(FlowNode_VrncInit.PIN_OUT_OLD_VERSION, old);
        check.Link("No Version", old);
        connect.Link(FlowNode_VrncInit.PIN_OUT_BOOT_FAILED, root.Message("embed.NO_START")).Link("Done", restart);

        return [Hands.Make(), root, front];
    }

    /// <summary>Some devices ask before a game may keep anything there. Whoever refuses hears why, and where it can still be allowed.</summary>
    private static FlowNode_AndroidPermissions MayWrite(GameObject root, FlowNode restart)
    {
        var may = root.Node<FlowNode_AndroidPermissions>();
        may.Link("Not Granted", root.Node<FlowNode_EmbedPermissionErrorWindow>(static n => n.m_MessageTextID = "embed.PERMISSION_STORAGE"), FlowNode_EmbedPermissionErrorWindow.INPUT_OPEN_ENABLE_NAVIGATION)
            .Link([FlowNode_EmbedPermissionErrorWindow.OUTPUT_CLOSE, FlowNode_EmbedPermissionErrorWindow.OUTPUT_BACK], restart);
        return may;
    }

    /// <summary>Nothing is fetched before the player has agreed to the terms, once for each version of them.</summary>
    private static UlmyDownloadNotice AsksForTerms(GameObject root, GameObject front)
    {
        var plate = Ui.Panel(front, Plate.Window, 30).Named("Terms").Place(Align.UpperLeft, 68, -256, 560, 180).Hidden();
        var words = Ui.Text<LinkLabel>(plate, "embed.TERMS", align: Align.UpperLeft).Grow(1, 1);
        var agree = Ui.Button<Toggle>(plate, "embed.TERMS_AGREE", ButtonKind.Yolk).Named("AgreeToTerms");
        var notice = root.Node<UlmyDownloadNotice>(n => (n.m_termsText, n.m_agreeToggle, n.m_termsVer, n.m_linkColor) = (words, agree, "terms_2026_1", Skin.Cobalt));
        notice.Switches(UlmyDownloadNotice.PIN_FAIL, plate, true);
        notice.Switches(UlmyDownloadNotice.PIN_PASS, plate, false);
        // Whoever agreed earlier is ticked from the beginning, which must not lead on yet.
        notice.Link(UlmyDownloadNotice.PIN_AGREE_TRUE, root.Node<FlowNode_Condition>(static n => n.Condition = FlowNode_Condition.Conditions.TERMSOFUSE_AGREED))
            .Link(FlowNode_Condition.PIN_NO, root.Raising("TOU_AGREE"))
            .Link(notice);
        notice.Link(UlmyDownloadNotice.PIN_TERMS, Home.Account.PageOf(root, "embed.TERMS_TITLE", "terms"), "Create");
        notice.Link(UlmyDownloadNotice.PIN_PRIVACY_POLICY, Home.Account.PageOf(root, "embed.PRIVACY_TITLE", "privacy-policy"), "Create");
        return notice;
    }
}
