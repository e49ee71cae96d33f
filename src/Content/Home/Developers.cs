namespace Content.Home;

/// <summary>Switches for whoever develops the game, behind the options. Others never see the way there.</summary>
internal static class Developers
{
    [Tree("UI/Developers")]
    public static GameObject Screen()
    {
        var window = Ui.Dialog<ConfigWindow>("Developers", WindowSize.Medium);
        Ui.Header(window, "Developers", exit: "Closed");
        Ui.Text(window, "These count from the next start.", TextLook.Secondary);
        window.UseSerializedParams = Ui.Toggle(window, "Read packed tables");
        window.UseEncryption = Ui.Toggle(window, "Cipher what travels");
        window.UseAssetBundle = Ui.Toggle(window, "Use downloaded files");
        window.UseDevServer = Ui.Toggle(window, "Play on another server");
        var server = Ui.Line(window);
        window.DevServer = Ui.Field(server, "Its address", 80).Grow();
        window.SwitchServer = Ui.Button(server, "Next");

        var question = window.Node<FlowNode_YesNoDialog>(static n =>
            (n.Title, n.Text, n.yesText, n.noText) = ("Start over", "This deletes the player on the server and all settings here.", "Delete", "Keep"));
        Ui.Button(Ui.Footer(window), "Become a new player", icon: Sign.Unit).Click("DEVELOPERS_RESET");
        var (reset, boot) = (window.Node<FlowNode_DebugReqReset>(), window.Node<FlowNode_LoadScene>(static n => n.SceneType = FlowNode_LoadScene.SceneTypes.BootScene));
        window.Event("DEVELOPERS_RESET").Link(question, "Open").Link("Yes", reset).Link("Error", boot);
        reset.Link("Success_Offline", boot);
        return window.GameObject;
    }
}
