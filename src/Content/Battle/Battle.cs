namespace Content.Battle;

/// <summary>The scene that every battle runs in. Its map comes as a scene of its own, its display as a template.</summary>
internal static class Battle
{
    [Scene("Battle")]
    private static GameObject[] Scene()
    {
        var camera = new GameObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.FieldOfView = 23;
        camera.Near = 1;
        camera.Far = 120;
        camera.Background = Color.FromRgb(0xA8D4F5);
        camera.GameObject.Add<TargetCamera>();

        var battle = new GameObject("Battle", typeof(SceneRoot), typeof(SceneBattle));
        foreach (string exit in (string[])["EXIT", "TUTORIAL_EXIT"])
        {
            var home = battle.Node<FlowNode_FadeColor>(static n => (n.Color, n.Time, n.Tiles) = (Color.Black, 0.24f, true));
            home.Link(battle.Node<FlowNode_LoadScene>(static n => (n.SceneType, n.SceneName) = (FlowNode_LoadScene.SceneTypes.Replace, "Home")));
            Guide.Opening.LeadsOn(battle.Local(exit), home, "Start");
        }
        battle.Hearing("BATTLE_MAP_LOADED").Link(battle.Node<FlowNode_BattlePlayBGM>(), FlowNode_BattlePlayBGM.PIN_IN_PLAY);
        return [camera.GameObject, battle, Hands.Make(), Content.Screens.Connection.PatientIndicator()];
    }
}
