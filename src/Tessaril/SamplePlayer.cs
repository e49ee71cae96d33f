using Jx;
using VIDA;
using Vrn.App;
using Vrn.Network;

namespace Tessaril;

/// <summary>Begins a new game on the local server over the real road, so that screens have somebody to show.</summary>
internal static class SamplePlayer
{
    public static void SignIn(Visitor visitor)
    {
        // What the boot scene would do.
        VIDA.Network.SetDefaultHostConfigured(Resources.Load<TextAsset>("appserveraddr")!.Text);
        WebQueue.SceneLoaded();
        FlowNode_VrncInit.SetVersion();
        BootLoader.VrnInit();
        visitor.Until("The game finds its server", static () => BootLoader.BootStates != BootState.AWAKE);
        var hub = GameManager.Instance;
        hub.ReloadMasterDataWithLanguage(GameUtility.Lang_en, new GameManager.MasterDataInBinary().Load(serialized: true, encrypted: false));
        Ask("playnew", "\"permanent_id\":\"sample\"");
        Ask("setname", "\"name\":\"Renn's friend\"");
        var all = JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<Json_PlayerDataAll>>(Ask("login", "")).body;
        hub.Player.Deserialize(all.player);
        hub.Player.Deserialize(all.items);
        hub.Player.Deserialize(all.units);
        hub.Player.Deserialize(all.parties);

        string Ask(string path, string parameters)
        {
            var question = new Question(path, parameters);
            VIDA.Network.RequestAPI(question);
            visitor.Until($"The server answers {path}", () => question.Answer is not null);
            return question.Answer!;
        }
    }

    /// <summary>Begins a quest at once, from wherever the player is.</summary>
    public static void SetOut(string quest)
    {
        var start = new GameObject("Start").Add<FlowNode_StartQuest>();
        (start.QuestID, start.ReplaceScene) = (quest, true);
        start.Activate(FlowNode_StartQuest.PIN_IN_LOAD);
    }

    public sealed class Question : WebAPI
    {
        public Question(string path, string parameters)
        {
            name = path;
            body = GetRequestString(parameters);
            callback = answer =>
            {
                Answer = answer.text;
                VIDA.Network.RemoveAPI();
                VIDA.Network.ResetError();
            };
        }

        public string? Answer { get; private set; }
    }
}
