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
        var check = root.Node<FlowNode_CheckVersion2>().Ignores(11);
        var download = root.Node<FlowNode_DownloadAssets>(static n => n.UpdateFileList = n.ProgressBar = true);
        var sky = Boot.Backdrop("Sky");
        var terms = AsksForTerms(root, sky);
        var tables = root.Node<FlowNode_CheckMasterDataLoadError>();

        root.Node<FlowNode_Startup>().Link(1, root.Node<FlowNode_InitEnvironment>(), 0).Link(1, connect, 100).Link(10, check, 100)
            .Link(10, terms, UlmyDownloadNotice.PIN_INPUT).Link(UlmyDownloadNotice.PIN_PASS, download, 0).Link(11, root.Node<FlowNode_LoadMasterParam>(), 0).Link(100, tables, 0)
            .Link(1, root.Node<FlowNode_LocalNotification>(), 0)
            .Link(1, root.Node<FlowNode_LoadScene>(static n => (n.SceneType, n.SceneName) = (FlowNode_LoadScene.SceneTypes.Replace, "Title")), 100);
        connect.Link(1001, download, 0);
        check.Link(1001, download, 0);
        check.Link(12, restart, 100);
        tables.Link(2, restart, 100);

        var old = Tell("embed.OLD_VERSION");
        connect.Link(13, old, 10);
        check.Link(1000, old, 10);
        connect.Link(14, Tell("embed.NO_START"), 10);

        Ui.Text(sky, "embed.PREPARING", TextLook.Heading).Place(Align.LowerLeft, 70, 40, 700, 40).Color = Skin.Ink;
        return [Hands.Make(), root, sky];

        FlowNode_EmbedSystemMessage Tell(string text)
        {
            var message = root.Message(text);
            message.Link(1, restart, 100);
            return message;
        }
    }

    /// <summary>Nothing is fetched before the player has agreed to the terms, once for each version of them.</summary>
    private static UlmyDownloadNotice AsksForTerms(GameObject root, GameObject sky)
    {
        var plate = Ui.Panel(sky, Plate.Window, 30).Named("Terms").Place(Align.MiddleLeft, 70, -60, 560, 210).Hidden();
        var words = Ui.Text<LinkLabel>(plate, "embed.TERMS", align: Align.UpperLeft).Grow(1, 1);
        var agree = Ui.Button<Toggle>(plate, "embed.TERMS_AGREE", ButtonKind.Yolk).Named("AgreeToTerms");
        var notice = root.Node<UlmyDownloadNotice>(n => (n.m_termsText, n.m_agreeToggle, n.m_termsVer, n.m_linkColor) = (words, agree, "terms_2026_1", Skin.Cobalt));
        notice.Switches(UlmyDownloadNotice.PIN_FAIL, plate, true);
        notice.Switches(UlmyDownloadNotice.PIN_PASS, plate, false);
        // Whoever agreed earlier is ticked from the beginning, which must not lead on yet.
        notice.Link(UlmyDownloadNotice.PIN_AGREE_TRUE, root.Node<FlowNode_Condition>(static n => n.Condition = FlowNode_Condition.Conditions.TERMSOFUSE_AGREED), FlowNode_Condition.PIN_TEST)
            .Link(FlowNode_Condition.PIN_NO, root.Node<FlowNode_TriggerGlobalEvent>(static n => n.EventName = "TOU_AGREE"), 100)
            .Link(1, notice, UlmyDownloadNotice.PIN_INPUT);
        notice.Link(UlmyDownloadNotice.PIN_TERMS, Home.Account.PageOf(root, "embed.TERMS_TITLE", "terms"), 100);
        notice.Link(UlmyDownloadNotice.PIN_PRIVACY_POLICY, Home.Account.PageOf(root, "embed.PRIVACY_TITLE", "privacy-policy"), 100);
        return notice;
    }
}
