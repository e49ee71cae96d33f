using VIDA;

namespace Content.Tests;

/// <summary>Battles as they are seen: everything that the log tells is played back by figures, from the first turn to the last.</summary>
public sealed class BattleSceneTests : WorldTest
{
    private const int FramesAtMost = 40_000;

    private readonly Visitor visitor;

    public BattleSceneTests()
    {
        visitor = new() { Patience = FramesAtMost };
        SystemInstance.Instance.Ensure();
        visitor.Frames(1); // managers settle before they learn anything
        LoadTables();
    }

    public override void Dispose()
    {
        base.Dispose();
        GameUtility.Config_UseAutoPlay.Value = false;
        GameLoop.Reset();
    }

    [Theory]
    [InlineData("QE_ST_01_01", 3)]
    [InlineData("QE_ST_02_02", 20)]
    [InlineData("QE_ST_03_03", 20)]
    public void Machines_fight_a_battle_to_its_end_on_the_map_and_it_goes_alike_without_one(string quest, int level)
    {
        var scene = Open(quest, level, auto: true);
        Wait(scene, $"{quest} begins", () => scene.QuestStart);
        var battle = scene.Battle!;
        Assert.All(battle.Units.Where(static unit => unit is { IsEntry: true, IsSub: false, IsGimmick: false }), unit =>
        {
            var place = scene.CalcGridCenter(battle.GetUnitGridPosition(unit));
            Assert.True(Vector3.Distance(scene.FindUnitController(unit)!.Transform.Position, place) < 0.1f, $"{unit.UnitName} stands beside its cell");
        });
        Wait(scene, $"{quest} ends", () => battle.GetQuestResult() != BattleCore.QuestResult.Pending);
        Assert.True(scene.UnitStartCountTotal > 4);
        Assert.Null(BattleRecording.Read(battle.Recording!.Write()).Replay());
        Assert.True(Errors.Count == 0, string.Join("\n", Errors));
    }

    [Theory]
    [InlineData("QE_EV_WARD_1")]
    [InlineData("QE_ST_02_01")]
    [InlineData("QE_ST_03_03")] // with somebody tall
    public void Whoever_is_at_turn_sees_everybody_between_the_plates_and_the_buttons(string quest)
    {
        var scene = Open(quest, 20, auto: false);
        Wait(scene, "Orders are awaited", () => scene.QuestStart && scene.StateName.Contains("Command", StringComparison.Ordinal));
        SeesEverybody();
        visitor.Tap("Look");
        SeesEverybody();

        void SeesEverybody()
        {
            visitor.Frames(300); // the view has arrived
            Assert.All(scene.Battle!.Units.Where(static unit => unit is { IsEntry: true, IsSub: false, IsGimmick: false }), unit =>
            {
                var figure = scene.FindUnitController(unit)!;
                Assert.InRange(Camera.Main!.ToViewport(figure.Transform.Position).Y, 0.08f, 0.69f);
                Assert.InRange(Camera.Main!.ToViewport(figure.UIDispPosition).Y, 0.1f, 0.78f);
            });
        }
    }

    [Theory]
    [InlineData("QE_ST_02_02")]
    [InlineData("QE_ST_02_03")]
    [InlineData("QE_EV_SHEEP_2")]
    public void Whoever_walks_strikes_or_is_struck_stays_in_the_picture_and_bears_his_own_numbers(string quest)
    {
        var scene = Open(quest, 20, auto: true);
        var battle = scene.Battle!;
        List<string> lost = [], astray = [];
        int seen = 0, read = 0;
        Wait(scene, "Ten turns pass", () =>
        {
            bool isStruck = scene is { StateName: "State_Map_PlaySkill", isBattleCamera: false };
            foreach (var figure in TacticsUnitController.Instances.Where(figure => isStruck
                ? figure.IsBusy || figure.Unit == battle.CurrentUnit
                : figure.Unit == battle.CurrentUnit && scene.StateName == "State_AnimateMove"))
            {
                seen++;
                if (Camera.Main!.ToViewport(figure.CenterPosition) is { X: < 0.04f or > 0.96f } or { Y: < 0.1f or > 0.85f }) lost.Add($"{figure.Unit!.UnitName} in turn {scene.UnitStartCountTotal}");
            }
            foreach (var (data, number) in scene.mPopups.Where(static popup => popup.Popup && popup.Data is { IsNumber: true, Over.IsVisible: true }))
            {
                read++;
                if (Closest(number) != data.Over) astray.Add($"{data.Over!.Unit!.UnitName} in turn {scene.UnitStartCountTotal}");
            }
            return scene.UnitStartCountTotal > 10;
        });
        Assert.True(seen > 300);
        Assert.True(lost.Count < 10, string.Join(", ", lost.Distinct()));
        Assert.True(read > 100);
        Assert.True(astray.Count < 10, string.Join(", ", astray.Distinct()));

        static TacticsUnitController Closest(GameObject number) => TacticsUnitController.Instances.Where(static figure => figure.IsVisible).MinBy(figure =>
            Vector2.Distance(Camera.Main!.ToScreen(figure.CenterPosition).AsVector2(), number.Transform.Position.AsVector2()))!;
    }

    [Fact]
    public void After_a_battle_practice_is_told_before_what_is_new_and_whose_place_that_takes()
    {
        var scene = Open("QE_ST_01_01", 3, auto: true);
        Wait(scene, "The battle begins", () => scene.QuestStart);
        scene.SaveResult();
        scene.ResultData!.Record.mInspResultInspList.Add(Inspired("AB_BELLRINGER_ECHO", "IS_ECHO"));
        scene.ResultData.Record.mInspResultLvUpList.Add(Inspired("AB_HEWER_GRUDGE", "IS_GRUDGE"));
        var news = Objects.Copy(AssetManager.Load<GameObject>("UI/QuestResult")!).Get<ResultInspirationSkill>()!;

        ResultInspirationSkill.InitEffect();
        news.Activated(ResultInspirationSkill.PIN_IN_START);
        var first = Shown();
        news.NextBtn.OnPointerClick(new PointerInfo(0));
        var second = Shown();
        news.NextBtn.OnPointerClick(new PointerInfo(0));

        var master = GameManager.Instance.MasterParam;
        string former = master.GetAbilityParam("AB_HEWER_GRUDGE")!.name;
        Assert.Equal((true, former, false, ""), first);
        Assert.Equal((true, master.GetAbilityParam("AB_BELLRINGER_ECHO")!.name, true, $"It takes the place of {former}."), second);
        Assert.False(news.Window.Active);
        Assert.True(Errors.Count == 0, string.Join("\n", Errors));

        (bool IsOpen, string Ability, bool IsNew, string Former) Shown() =>
            (news.Window.Active, news.Ability.Title!.Text, news.GoInsps[0].Active, news.Former.GameObject.Active ? news.Former.Text : "");

        BattleCore.Record.InspResult Inspired(string iname, string skill)
        {
            var ability = new AbilityData();
            ability.Setup(null, 1, iname, 0);
            var weapon = ArtifactData.Preview(GameManager.Instance.MasterParam.GetArtifactParam("AF_WIND_BELL")!);
            weapon.DeserializeInspSkill(new() { iid = 1, iname = skill, level = 1, slot = 1 });
            return new(scene.Battle!.Player[0].UnitData, weapon, ability);
        }
    }

    [Fact]
    public void Another_try_waits_until_there_is_stamina_for_it()
    {
        var scene = Open("QE_ST_01_01", 3, auto: true);
        Wait(scene, "The battle begins", () => scene.QuestStart);
        var again = new GameObject("Again").Add<FlowNode_EndQuest>();
        (again.Restart, scene.CurrentQuest!.aplv) = (true, 0); // beginners pay, too

        Assert.Equal(SceneBattle.ExitRequests.None, AskWith(stamina: 0));
        Assert.Equal(SceneBattle.ExitRequests.Restart, AskWith(stamina: 50));

        SceneBattle.ExitRequests AskWith(int stamina)
        {
            GameManager.Instance.Player.Deserialize(new Json_PlayerData { stamina = new() { pt = stamina, max = 50, at = Network.GetServerTime() } }, PlayerData.EDeserializeFlags.Stamina);
            again.Activate(0);
            return scene.ExitRequest;
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(61, false)] // earlier tries have used up the turns
    public void A_won_floor_ticks_off_only_what_was_done_and_gives_nothing_while_a_task_is_left(int turns, bool isDone)
    {
        var scene = Open("QE_TW_03", 20, auto: false);
        Wait(scene, "The battle begins", () => scene.QuestStart);
        var (battle, quest) = (scene.Battle!, scene.CurrentQuest!);
        quest.SetMissionValue(0, turns);
        using (battle.Change()) battle.Enemys!.ForEach(static foe => foe.Damage(foe.MaximumStatus.param.hp));
        battle.CalcQuestRecord();
        GameManager.Instance.Player.MarkQuestCleared(quest.iname); // as when the server is told
        var result = Objects.Copy(AssetManager.Load<GameObject>("UI/Tower/Result")!).Get<TowerQuestResult>()!;
        visitor.Frames(120);
        Assert.Equal(isDone, result.Task!.GameObject.Copies().Single().Get<TowerMissionLine>()!.Done!.Active);
        Assert.Equal(isDone, result.Rewards!.ItemTemplate.Copies().Count > 0);
        Assert.True(Errors.Count == 0, string.Join("\n", Errors));
    }

    [Fact]
    public void The_end_of_a_floor_that_the_server_refuses_is_told_and_the_battle_is_left()
    {
        const string why = "You are at the top already.";
        var scene = Open("QE_TW_01", 20, auto: false);
        Wait(scene, "The battle begins", () => scene.QuestStart);
        var end = BattleKind.Of(QuestTypes.Tower).End(new(scene, BtlResultTypes.Lose, "", ""))!;
        Network.SetServerMetaDataAsError(Network.EErrCode.AlreadyClear, why);

        end.callback!(new WWWResult(""));
        Wait(scene, "The player reads why", static () => Visitor.Sees(why));
        visitor.Tap("OK");

        Wait(scene, "The battle is left", () => scene.StateName.Contains("ExitQuest", StringComparison.Ordinal));
    }

    [Fact]
    public void The_beaten_may_go_straight_to_where_they_grow()
    {
        var scene = Open("QE_ST_01_01", 3, auto: false);
        Wait(scene, "The battle begins", () => scene.QuestStart);
        GameManager.Instance.Player.TutorialFlags = -1;
        GlobalVars.PreBattleUnitUniqueID.Set(1);
        bool isOver = false;

        Assert.True(ContinueWindow.Create(scene.continueWindowRes, null, _ => isOver = true));
        visitor.Tap("Units");
        Wait(scene, "The battle is given up", () => isOver);

        Assert.Equal((RestorePoints.UnitKyouka, 0), (HomeWindow.GetRestorePoint(), GlobalVars.PreBattleUnitUniqueID.Get()));
        HomeWindow.SetRestorePoint(RestorePoints.Home);
    }

    [Fact]
    public void The_first_answer_of_the_beaten_counts()
    {
        var scene = Open("QE_ST_01_01", 3, auto: false);
        Wait(scene, "The battle begins", () => scene.QuestStart);
        string answers = "";

        Assert.True(ContinueWindow.Create(scene.continueWindowRes, _ => answers += "up", _ => answers += "out"));
        var other = visitor.Reach("Let it be");
        visitor.Tap("Get up");
        visitor.Tap(other);
        Wait(scene, "The question is answered", () => answers != "");

        Assert.Equal("up", answers);
    }

    [Fact]
    public void A_menu_that_is_clicked_twice_while_a_turn_begins_lets_the_battle_go_on()
    {
        var scene = Open("QE_ST_01_02", 3, auto: false);
        Wait(scene, "The player's turn comes", () => scene.StateName == "State_MapCommandV2");
        var place = visitor.Reach("OpenMenu");

        visitor.Tap(place);
        scene.BattleUI!.OnUnitStart();
        visitor.Tap(place);
        Assert.True(scene.IsPause());
        visitor.Tap("Back to battle");

        Assert.False(scene.IsPause());
    }

    [Fact]
    public void Whoever_walked_into_somebody_can_still_end_the_turn()
    {
        var scene = Open("QE_ST_01_02", 3, auto: false);
        Wait(scene, "The player's turn comes", () => scene.StateName == "State_MapCommandV2");
        visitor.Rest();
        var own = scene.Battle!.CurrentUnit!;
        var friend = scene.Battle.Units.First(unit => unit != own && unit.Side == own.Side);
        scene.FindUnitController(own)!.Transform.Position = scene.CalcGridCenter(friend.x, friend.y);

        visitor.Tap("End turn");
        visitor.Tap("OK");
        visitor.Tap("End turn");

        Wait(scene, "The turn ends", () => scene.StateName == "State_InputDirection");
    }

    [Fact]
    public void An_area_that_is_aimed_at_somebodys_head_lies_around_them()
    {
        var scene = Open("QE_ST_01_02", 3, auto: false);
        Wait(scene, "The player's turn comes", () => scene.StateName == "State_MapCommandV2");
        visitor.Rest();
        var own = scene.Battle!.CurrentUnit!;
        var friend = scene.Battle.Units.First(unit => unit != own && unit.Side == own.Side);
        var skill = new SkillData();
        skill.Setup("SK_MAPREADER_SHORT_CUT", 1);
        (int X, int Y) aim = default;
        scene.BattleUI!.OnCommandSelect();
        scene.GotoSelectTarget(skill, static () => { }, (x, y, _, _) => aim = (x, y), own);
        Wait(scene, "The player aims", () => scene.StateName == "State_SelectTargetV2");
        visitor.Rest();

        var figure = scene.FindUnitController(friend)!;
        var head = Camera.Main!.ToScreen(figure.Transform.Position + Vector3.UnitY * figure.Height * 0.9f).AsVector2();
        Assert.NotEqual(new IntVector2(friend.x, friend.y), scene.CalcClickedGrid(head));
        visitor.Tap(head);
        visitor.Tap("Do it");

        Assert.Equal((friend.x, friend.y), aim);
    }

    [Fact]
    public void Whoever_a_floor_lets_in_can_be_healed()
    {
        Prepare("QE_TW_01", 10);
        GlobalVars.SelectedTowerID = "QE_TW_STAIRS";
        GameManager.Instance.Deserialize(new JSON_ReqTowerResuponse());
        Assert.Equal(4, GameManager.Instance.TowerResuponse.GetAvailableUnits().Count);
    }

    private void Wait(SceneBattle scene, string what, Func<bool> condition)
    {
        try
        {
            visitor.Until(what, condition);
        }
        catch (TimeoutException e)
        {
            throw new TimeoutException($"{e.Message} The scene stands in {scene.StateName}. {string.Join('\n', Errors)}");
        }
    }

    private SceneBattle Open(string quest, int level, bool auto)
    {
        GameUtility.Config_UseAutoPlay.Value = auto;
        var battle = Prepare(quest, level);
        var load = SceneManager.LoadAsync("Battle")!;
        visitor.Until("The scene opens", () => load.IsDone);
        SceneBattle.Instance!.StartQuest(quest, battle);
        return SceneBattle.Instance;
    }
}
