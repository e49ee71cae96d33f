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
        var tables = root.Node<FlowNode_CheckMasterDataLoadError>();

        root.Node<FlowNode_Startup>().Link(1, root.Node<FlowNode_InitEnvironment>(), 0).Link(1, connect, 100).Link(10, check, 100)
            .Link(10, download, 0).Link(11, root.Node<FlowNode_LoadMasterParam>(), 0).Link(100, tables, 0)
            .Link(1, root.Node<FlowNode_LoadScene>(static n => (n.SceneType, n.SceneName) = (FlowNode_LoadScene.SceneTypes.Replace, "Title")), 100);
        connect.Link(1001, download, 0);
        check.Link(1001, download, 0);
        check.Link(12, restart, 100);
        tables.Link(2, restart, 100);

        var old = Tell("embed.OLD_VERSION");
        connect.Link(13, old, 10);
        check.Link(1000, old, 10);
        connect.Link(14, Tell("embed.NO_START"), 10);

        var sky = Boot.Backdrop("Sky");
        Ui.Text(sky, "embed.PREPARING", TextLook.Heading).Place(Align.LowerLeft, 70, 40, 700, 40).Color = Skin.Ink;
        return [Hands.Make(), root, sky];

        FlowNode_EmbedSystemMessage Tell(string text)
        {
            var message = root.Message(text);
            message.Link(1, restart, 100);
            return message;
        }
    }
}
