using static VIDA.FlowNode_BattleUI;

namespace Content.Battle;

internal static partial class Hud
{
    private const string OpenMenu = "BATTLE_MENU", CloseMenu = "BATTLE_MENU_CLOSE", GiveUp = "BATTLE_GIVE_UP";
    private const int BattleIsOver = PIN_OUT_MAP_END;
    private const string WeatherTipPath = "UI/Battle/WeatherTooltip";

    // What the quest asks for, automatic play, and the menu, which stops the battle.
    private static InGameMenu Menu(GameObject top, FlowNode_BattleUI ui)
    {
        ui.QuestStatusID = "BATTLE_STATUS";
        var menu = Ui.Make<InGameMenu>(top, "Menu").Cover();
        menu.Corner = menu.GameObject.Add<CanvasGroup>();
        // The battle has no menu before it has begun: a question would stop it while it still loads. A turn may also begin below the open menu.
        var begun = Ui.Clear(menu, "Begun").GameObject.Add<CanvasGroup>();
        begun.BlocksRaycasts = false;
        foreach (int turn in new[] { PIN_OUT_UNIT_START, PIN_OUT_CAST_SKILL_START })
            ui.Link(turn, menu.Node<FlowNode_ToggleCanvasGroup>(n => n.Target = begun), "Turn On Block Raycasts");
        ui.Link(BattleIsOver, menu.Node<FlowNode_ToggleCanvasGroup>(n => n.Target = begun), "Turn Off Block Raycasts");
        var ready = menu.Door = Ui.Clear(begun, "Ready").GameObject.Add<CanvasGroup>();

        var status = Ui.Panel(ready, Plate.Dark, 6).Named("Goal").Place(Align.UpperRight, -250, -20, 270, 46).Id(ui.QuestStatusID);
        status.GameObject.Add<Canvas>();
        status.GameObject.Add<Raycaster>();
        var goal = Ui.Line(status, 8).Grow(1, 1);
        Ui.Icon(goal, Sign.Target, 22).Color = Skin.Yolk;
        var objective = Ui.Text(goal, "", TextLook.Strong).Grow().Shows(ParameterTypes.QUEST_OBJECTIVE, instance: GameParameter.QuestInstanceTypes.Playing);
        (objective.BestFit, objective.MinSize, objective.MaxSize) = (true, 11, objective.Size);
        Ui.Icon(goal, Emblem.Star, 22);
        Ui.Press(status).Click(OpenMenu);
        Ui.TapArea(status).Hidden().GameObject.Add<TutorialButtonImage>().MaskType = eMaskBattleUI.MENU;
        menu.MissionButton = status.GameObject;

        var found = Ui.Line(Ui.Panel(menu, Plate.Dark, 8).Named("Found").Place(Align.UpperRight, -250, -72, 170, 40), 8);
        menu.Spoils = found.Transform.Parent!.GameObject.Add<CanvasGroup>();
        Ui.Icon(found, Emblem.Coin, 22);
        Ui.Text(found, "0", TextLook.Number).Grow().Shows(ParameterTypes.BATTLE_GOLD).Id(DropGoldEffect.GOLD_OBJECT_NAME);
        Ui.Icon(found, Sign.Gift, 22);
        Ui.Text(found, "0", TextLook.Number).Size(24).Shows(ParameterTypes.BATTLE_TREASURE).Id(DropItemEffect.TREASURE_OBJECT_NAME);

        // Escape opens the menu when nothing else wants it, so this button comes before all others.
        Ui.Button(ready, "", icon: Sign.Menu).Named("OpenMenu").GoesBack().Click(OpenMenu).Place(Align.UpperRight, -24, -18, 54, 50).LockedBy(eMaskBattleUI.MENU);
        menu.AutoPlayOn = Ui.Button(menu, "", icon: Sign.Auto).Named("AutoPlay").Place(Align.UpperRight, -184, -18, 54, 50);
        menu.AutoPlayOff = Ui.Button(menu, "", ButtonKind.Yolk, icon: Sign.Auto).Named("StopAutoPlay").Place(Align.UpperRight, -184, -18, 54, 50);
        OnTheirOwn(menu, ui);
        Speed(menu, ui);
        Glows(menu);
        Weather(menu, ui);
        CellHeight(menu, ui);
        menu.Lower = [.. new[] { menu.AutoMode_Parent!.Transform, menu.Transform.Find("Height")!, top.Transform.Find(Gauges.CameraCorner)! }.Select(static part => part.GameObject.Add<CanvasGroup>())];
        return menu;
    }

    // Says from the start that the machine leads, and what it was told. One tap takes over, until everything is over.
    private static void OnTheirOwn(InGameMenu menu, FlowNode_BattleUI ui)
    {
        var fight = Ui.Clear(menu, "Fight");
        ui.Link(BattleIsOver, menu.Node<FlowNode_ToggleGameObject>(n => n.Target = fight.GameObject), "Disable");
        menu.Hearing(BattleSpeedController.REFLESH_KEY).Switches("Triggered", fight, true); // the next map, or everybody has got up again
        var note = Ui.Panel(fight, Plate.Dark, 6).Named("OnTheirOwn").Place(Align.UpperRight, -24, -146, 214, 40);
        var line = Ui.Line(note, 6, Align.MiddleCenter).Grow(1, 1);
        menu.AutoMode_Treasure = Ui.Icon(line, Sign.Gift, 20).Named("SeekTreasure").GameObject;
        menu.AutoMode_Skill = Ui.Icon(line, Sign.Lock, 20).Named("NoSkills").GameObject;
        Ui.Text(line, "On their own. Lead them?", TextLook.Small).Color = Skin.Yolk;
        Ui.Press(note).Click(menu.TurnOffAutoPlay);
        menu.AutoMode_Parent = note.Hidden().GameObject;
    }

    // While the guide speaks of speed and automatic play, their buttons glow through its shade.
    private static void Glows(InGameMenu menu)
    {
        var glows = Ui.Make<UlmyButtonHighlightController>(menu, "Glows").Cover();
        var above = glows.GameObject.Add<Canvas>();
        (above.OverrideSorting, above.SortingOrder) = (true, 51);
        (glows.autoHighlight, glows.speedupHighlight) = (Glow("AutoPlay", -180, 62), Glow("Speed", -86, 90));
        menu.Hearing(Guide.Lessons.TellsOfPace).Switches("Triggered", glows, true);
        menu.Hearing(Guide.Lessons.ToldOfPace).Switches("Triggered", glows, false);
        glows.Hidden();

        GameObject Glow(string name, float x, float width)
        {
            var glow = Ui.Image(glows, Skin.Piece("portrait_chosen")).Named(name).Place(Align.UpperRight, x, -14, width, 60);
            glow.Kind = ImageKind.Sliced;
            glow.Plays(new MotionGraph().State("glows", new MotionClip().Fade(1, 0.4f, 0.5f).Fade(0.4f, 1, 0.5f, begin: 0.5f), loop: true));
            return glow.GameObject;
        }
    }

    // How high the cell in focus lies.
    private static void CellHeight(InGameMenu menu, FlowNode_BattleUI ui)
    {
        ui.MapHeightID = "BATTLE_HEIGHT";
        var plate = Ui.Panel(menu, Plate.Dark, 8).Named("Height").Place(Align.UpperRight, -250, -118, 84, 36).Id(ui.MapHeightID);
        plate.GameObject.Add<Canvas>();
        var line = Ui.Line(plate, 6, Align.MiddleCenter);
        Ui.Icon(line, Sign.Steps, 20);
        plate.GameObject.Add<MapHeight>().MapHeightText = Ui.Text<BitmapText>(line, "0", TextLook.Number);
    }

    private static void Weather(InGameMenu menu, FlowNode_BattleUI ui)
    {
        ui.WeatherInfoID = "BATTLE_WEATHER";
        var info = Ui.Make<WeatherInfo>(menu, "Weather").Place(Align.UpperRight, -428, -72, 116, 40).Id(ui.WeatherInfoID);
        var plate = Ui.Panel(info, Plate.Dark, 8).Cover();
        plate.RaycastTarget = true;
        var line = Ui.Line(plate, 6, Align.MiddleCenter);
        Ui.Icon(line, ParameterTypes.BATTLE_UI_WTH_ICON, 22);
        Ui.Text(line, "", TextLook.Strong).Shows(ParameterTypes.BATTLE_UI_WTH_NAME);
        var tip = plate.GameObject.Add<WeatherTooltip>();
        (tip.PrefabTooltip, tip.PosLeftOffset, tip.PosUpOffset) = (Ref.To<Tooltip>(WeatherTipPath), 56, 0);
        info.GoWeatherInfo = plate.GameObject;
    }

    [Tree(WeatherTipPath)]
    private static GameObject WeatherTip()
    {
        var top = new GameObject("WeatherTooltip", typeof(Canvas), typeof(VIDA_CanvasScaler));
        top.Get<Canvas>()!.SortingOrder = short.MaxValue;
        var note = top.Add<Tooltip>();
        var plate = Ui.Panel(top, Plate.Dark, 14).Place(Align.UpperLeft, 0, 0, 360, 0);
        plate.GameObject.Add<SizeFitter>().Vertical = FitMode.Preferred;
        note.Body = note.SizeBody = (RectTransform)plate.Transform;
        (note.TooltipText, note.DestroyDelay) = (Ui.Text(plate), 0);
        return top;
    }

    /// <summary>The menu's window. It comes last, to lie over everything.</summary>
    private static void Rest(GameObject top, InGameMenu menu)
    {
        var window = Ui.Window<WindowController>("BattleMenu", WindowSize.Large);
        window.Transform.SetParent(top.Transform, false);
        window.UpdateCollision = true;
        var panel = window.GameObject.Add<HudPanel>().Pins();
        Ui.Header(window, "A short rest", CloseMenu);
        var columns = Ui.Columns(window, 1, 1);
        menu.GoesOn = Ui.Text(columns[0], "", TextLook.Heading, Align.MiddleCenter).Hidden();
        var goals = Goals(columns[0]);
        Options(columns[1], menu);
        var footer = Ui.Footer(window);
        var ground = menu.GameObject.Add<MapEffectQuestBattleUI>();
        (ground.ButtonMapEffect, ground.PrefabPath) = (Ui.Button(footer, "The ground"), Screens.HomeGround.Path);
        menu.ExitButton = Ui.Button(footer, "Give up", ButtonKind.Danger, icon: Sign.Flag).Click(GiveUp).GameObject;
        Ui.Button(footer, "Back to battle", ButtonKind.Yolk).Click(CloseMenu);

        // Opened twice, it would stop the battle twice, and closing it would not be enough.
        var door = menu.Node<FlowNode_ToggleCanvasGroup>(n => n.Target = menu.Door);
        menu.Event(OpenMenu).Link(menu.Node<FlowNode_ToggleCanvasGroup>(n => n.Target = menu.Door), "Turn Off Block Raycasts");
        var pause = menu.Node<FlowNode_BattlePause>();
        menu.Event(OpenMenu).Link(pause, FlowNode_BattlePause.PIN_IN_PAUSE);
        menu.Event(OpenMenu).Link(goals, BattleGoals.PIN_REFRESH);
        var missions = Ui.Panel(columns[0], Plate.Inset).Named("Points");
        var points = Events.SagaRooms.PointMissions(missions, "For points");
        points.Frame = missions.GameObject; // the panel goes with its rows
        menu.Event(OpenMenu).Link(points.Pins(), BattlePointQuestConfirm.PIN_REFRESH);
        menu.Event(OpenMenu).Link(panel, "Open");
        menu.Event(CloseMenu).Link(door, "Turn On Block Raycasts").Link(menu.Node<FlowNode_BattlePause>(), FlowNode_BattlePause.PIN_IN_RESUME).Link(panel, "Close");
        menu.Pins().Link(InGameMenu.PINID_OVER, door, "Turn On Block Raycasts");
        menu.Event(GiveUp).Link(menu.Pins(), "Give Up");
        menu.Hearing("CLOSE_QUESTMENU").Link(panel, "Close"); // the rest is being skipped
    }

    private static FlowNode Goals(ColumnLayout column)
    {
        var goals = Ui.Panel(column, Plate.Inset).Named("Goals").Grow(1).GameObject.Add<BattleGoals>();
        var head = Ui.Line(goals);
        Ui.Text(head, "Stars to win", TextLook.Heading).Grow();
        var rewards = Ui.Button(head, "Rewards", size: ButtonSize.Small, icon: Sign.Gift).Named("StarRewards");
        rewards.Heard(goals, "BATTLE_STAR_REWARDS").Opens("Triggered", StarRewards);
        (goals.Rewards, goals.NoStars) = (rewards.GameObject, Ui.Text(goals, "None here: winning will do.", TextLook.Secondary).GameObject);
        var goal = goals.Template = Ui.Line(goals).Named("Star").GameObject.Add<BattleGoal>();
        goal.Star = Ui.Image<ImageArray>(goal).Named("Lit").Size(32, 32);
        goal.Star.Images = [Skin.Of(Emblem.Star_Empty), Skin.Of(Emblem.Star)];
        var words = Ui.Stack(goal);
        goal.Text = Ui.Text(words, "", TextLook.Strong);
        goal.SoFar = Ui.Text(words, "", TextLook.Secondary);
        return goals.Pins();
    }

    /// <summary>What each star of the quest brings.</summary>
    [Tree("UI/Battle/StarRewards")]
    private static GameObject StarRewards()
    {
        var window = Ui.Dialog<MissionDetail>("StarRewards", WindowSize.Medium);
        Ui.Header(window, "What the stars bring", exit: "Closed");
        window.ScrollRect = Ui.List(window, gap: 8);
        var row = Values.Mission(window.ScrollRect, 0).GameObject.Add<QuestMissionItem>();
        var values = row.AllInChildren<GameParameter>(inactive: true);
        (row.Star, row.ObjectigveParam) = (values[0], values[1]);
        row.AmountParam = Ui.Text(row, "", TextLook.Number).Shows(ParameterTypes.QUEST_BONUSOBJECTIVE_REWARD_NUM).Get<GameParameter>();
        window.ItemTemplate = window.UnitTemplate = window.ArtifactTemplate = window.ConceptCardTemplate = window.NothingRewardTemplate = row;
        (window.Window, window.ContentsParent) = (window.GameObject, window.ScrollRect.Content!.GameObject);
        return window.GameObject;
    }

    private static void Options(ColumnLayout column, InGameMenu menu)
    {
        var options = Ui.Stack(column, 16).Named("Options").Grow(1).GameObject.Add<OptionDetail>();
        options.MusicVolume = Volume("Music");
        options.SoundVolume = Volume("Sounds");
        options.VoiceVolume = Volume("Voices");
        var line = Ui.Line(options);
        Ui.Text(line, "Marks of prepared skills", TextLook.Strong).Grow();
        var marks = Ui.Button(line, "On").Size(120).Click("BATTLE_MARKS");
        options.ChargeDispText = marks.InChildren<Label>();
        options.Event("BATTLE_MARKS").Link(options.Pins(), "ToggleChargeDisp");
        options.SkillScenes = Switch("Play skills in full", 0);
        options.CloseUps = Switch("Close-ups", 2);

        var near = Ui.Line(options);
        Ui.Text(near, "The camera comes nearer", TextLook.Strong).Grow();
        var camera = near.GameObject.Add<SkillAnimationToggleController>();
        (camera.skillAnimationOff, camera.skillAnimationOn) = (Ui.Button(near, "On").Named("StayAway").Size(120), Ui.Button(near, "Off").Named("ComeNearer").Size(120));

        var speed = menu.Get<FlowNode_BattleSpeedAutoSetting>()!;
        var pace = Ui.Line(options, 16);
        speed.battleSpeedToggle = Ui.Toggle(pace, "Speed button", true);
        var switched = menu.Node<FlowNode_OnToggleChange>(n => n.Target = speed.battleSpeedToggle);
        switched.Link("Enable", speed, FlowNode_BattleSpeedAutoSetting.INPUT_BATTLE_SPEED_ON);
        switched.Link("Disable", speed, FlowNode_BattleSpeedAutoSetting.INPUT_BATTLE_SPEED_OFF);

        // It counts from the first turn on, when this window has never been open.
        menu.GameObject.Add<BattleSpeedUpController>().speedUp = Ui.Toggle(pace, "Everything twice as fast");

        Slider Volume(string name)
        {
            var row = Ui.Line(options);
            Ui.Text(row, name, TextLook.Strong).Size(110);
            return Ui.Slider(row).Grow();
        }

        Toggle Switch(string text, int pinOn)
        {
            var toggle = Ui.Toggle(options, text);
            var setting = options.Node<FlowNode_DirectionCut>();
            var changed = options.Node<FlowNode_OnToggleChange>(n => n.Target = toggle);
            changed.Link("Enable", setting, pinOn);
            changed.Link("Disable", setting, pinOn + 1);
            return toggle;
        }
    }

    private static ImageArray SpeedArrows(EngineObject parent)
    {
        var arrows = Ui.Image<ImageArray>(parent).Named("Arrows").Place(Align.MiddleCenter, 0, 0, 40, 24);
        arrows.Images = [Skin.Piece("Marks/speed_1"), Skin.Piece("Marks/speed_2"), Skin.Piece("Marks/speed_3")];
        return arrows;
    }

    private static void Speed(InGameMenu menu, FlowNode_BattleUI ui)
    {
        var button = Ui.Button(menu, "").Named("Speed").Place(Align.UpperRight, -90, -18, 82, 50);
        var shown = SpeedArrows(button.Face!);
        var speed = menu.Node<FlowNode_BattleSpeedAutoSetting>(n => (n.battleSpeedArray, n.battleSpeedChangeButton) = (shown, button));
        button.Click("BATTLE_SPEED");
        RoomSpeed(menu);
        menu.Event("BATTLE_SPEED").Link(speed, FlowNode_BattleSpeedAutoSetting.INPUT_BATTLE_SPEED_CHANGE);
        var begins = menu.Hearing(BattleSpeedController.REFLESH_KEY);
        begins.Link(speed, FlowNode_BattleSpeedAutoSetting.INPUT_RESET_BATTLE_SPEED_BUTTON);
        begins.Link(speed, FlowNode_BattleSpeedAutoSetting.INPUT_BATTLE_SPEED_INTERACTABLE_ON);
        ui.Link(BattleIsOver, speed, FlowNode_BattleSpeedAutoSetting.INPUT_BATTLE_SPEED_INTERACTABLE_OFF);
        menu.Hearing(FlowNode_BattleSpeedAutoSetting.AUTO_TOGGLE_CHANGE_KEY).Link(speed, FlowNode_BattleSpeedAutoSetting.INPUT_CHANGE_BATTLE_SPEED);
    }

    // Those who fight together have the speed of their room, and can only read it.
    private static void RoomSpeed(InGameMenu menu)
    {
        var plate = Ui.Panel(menu, Plate.Dark, 0).Named("RoomSpeed").Place(Align.UpperRight, -90, -18, 82, 50);
        var arrows = SpeedArrows(plate);
        menu.MultiHiSpeedParent = plate.GameObject;
        menu.Node<FlowNode_Startup>().Link(menu.Node<FlowNode_MP_BattleSpeed>(n => n.BattleSpeedImageArray = arrows), FlowNode_MP_BattleSpeed.PIN_IN_UPDATE_BATTLE_SPEED);
    }

    // Appears where the player begins to drag, and shows how far.
    private static void Stick(GameObject top, FlowNode_BattleUI ui)
    {
        ui.VirtualStickID = "BATTLE_STICK";
        var stick = Ui.Make<VirtualStick2>(top, "Stick").Place(Align.MiddleCenter, 0, 0, 160, 160).Id(ui.VirtualStickID);
        stick.GameObject.Add<CanvasGroup>().BlocksRaycasts = false;
        stick.Plays(Motions.ByFlag("open", true, "Base"));
        var ground = Ui.Image(stick, Skin.Of(Plate.Dark_Light)).Named("Base").Cover();
        ground.Kind = ImageKind.Sliced;
        var knob = Ui.Image(ground, Skin.Piece("small_yolk")).Named("Knob").Place(Align.MiddleCenter, 0, 0, 58, 58);
        knob.Kind = ImageKind.Sliced;
        (stick.Knob, stick.Radius) = ((RectTransform)knob.Transform, 60);
    }

    // Words across the screen; the battle waits until they have gone.
    private static void Banners(GameObject top, FlowNode_BattleUI ui)
    {
        ui.QuestStart = "QuestStart";
        ui.QuestStart_Short = "QuestStart_Short";
        ui.QuestWin = "QuestWin";
        ui.QuestLose = "QuestLose";
        ui.QuestStart_Raid = ui.QuestStart_GuildRaidMock = ui.QuestStart;
        Banner("QuestStart", "", 1.6f);
        Banner("QuestStart_Short", "", 1.2f);
        Banner("QuestWin", "Victory!", 1.8f);
        Banner("QuestLose", "Beaten", 1.8f);
        var advised = Banner(ui.QuestLoseVideoButton = "QuestLoseAdvised", "Beaten", 4);
        Screens.Advice.Button(advised.Transform.Parent!, ExternalLinkButton.eDisplayType.Quest).Place(Align.MiddleCenter, 0, -74, 180, 56);
        Banner(ui.QuestLose_WorldRaid = ui.QuestLose_WorldRaidVideoButton = "QuestTimeUp", "Time’s up", 1.8f);

        // Spectators read who has won.
        var winner = Banner(ui.QuestWin_Audience = "QuestWin_Audience", "Victory!", 2.4f);
        for (int i = 0; i < 2; i++) Ui.Text(winner, i == 0 ? "sys.VERSUS_FIRST_WINS" : "sys.VERSUS_SECOND_WINS", TextLook.Heading, Align.MiddleCenter).Shows(ParameterTypes.VS_AUDIENCE_WIN_PLAYER, i);
        Local(top, ui.QuestWin_Audience).Link(top.Node<FlowNode_UpdateParameter>(n => n.Target = winner.GameObject), "UpdateAll");
        Banner(ui.QuestDraw_Versus = "QuestDraw_Versus", "A draw", 1.8f);

        Image Banner(string name, string word, float seconds)
        {
            var panel = Panel(top, name);
            var band = Ui.Panel(panel, Plate.Dark).Named("Band").Place(Align.MiddleCenter, 0, 40, 900, 150);
            band.Get<ColumnLayout>()!.ChildAlign = Align.MiddleCenter;
            var title = Ui.Text(band, word, TextLook.Title, Align.MiddleCenter);
            title.Size = word.Length > 0 ? 84 : 44;
            if (word.Length == 0)
            {
                title.Shows(ParameterTypes.QUEST_NAME, instance: GameParameter.QuestInstanceTypes.Playing);
                Ui.Text(band, "", TextLook.Heading, Align.MiddleCenter).Shows(ParameterTypes.QUEST_OBJECTIVE, instance: GameParameter.QuestInstanceTypes.Playing);
            }
            var pins = panel.Get<HudPanel>()!.Pins();
            var hold = panel.Node<FlowNode_BattleSignal>();
            var wait = panel.Node<FlowNode_Delay>(n => n.Timer = seconds);
            var release = panel.Node<FlowNode_BattleSignal>();
            Local(top, name).Link(hold, "Stop");
            hold.Link(pins, "Open");
            wait.Link("Finished", pins, "Close");
            wait.Link("Finished", release, "Resume");
            // One click is enough for those who have read it. The buttons above stay free.
            var passed = Ui.TapArea(panel).Named("Pass").Cover(0, 200, 0, 0).Heard(panel, name + "_PASS");
            passed.Link(wait, "Cancel");
            wait.Link("Cancelled", pins, "Close");
            wait.Link("Cancelled", release, "Resume");
            if (word.Length > 0)
            {
                hold.Link(wait, "Start");
                return band;
            }

            // Who doesn't want the machine to begin has time to say so.
            var longer = panel.Node<FlowNode_Delay>(n => n.Timer = seconds + 1.5f);
            var isAuto = panel.Node<FlowNode_Condition>(n => n.Condition = FlowNode_Condition.Conditions.Ulmy_AUTO_BATTLE_ENABLED);
            hold.Link(isAuto);
            isAuto.Link(FlowNode_Condition.PIN_YES, longer, "Start");
            isAuto.Link(FlowNode_Condition.PIN_NO, wait, "Start");
            longer.Link("Finished", pins, "Close");
            longer.Link("Finished", release, "Resume");
            passed.Link(longer, "Cancel");
            return band;
        }
    }
}
