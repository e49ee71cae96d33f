using Content.Kit;
using static VIDA.UnitEnhanceV3;

namespace Content.Units;

/// <summary>One unit: its figure on the left, and on the right its level, jobs and values above the page of the chosen tab.</summary>
internal static class UnitScreen
{
    // The right window has this much room below the jobs; the values take the upper part of it from some pages.
    public const float PageWidth = 598, PageHeight = 452, ValuesHeight = 116, OtherValuesHeight = 80;

    /// <summary>The event of a unit that leads in another way.</summary>
    public const string LeadChanged = "UNIT_LEAD_CHANGED";

    private const float PictureY = 18, ToolSign = 22;

    private static readonly (StatusTypes Kind, string Name, Sign Sign)[] Statuses =
    [
        (StatusTypes.Hp, "HP", Sign.Heart), (StatusTypes.Atk, "Attack", Sign.Sword), (StatusTypes.Def, "Defence", Sign.Shield),
        (StatusTypes.Spd, "Speed", Sign.Speed), (StatusTypes.Mag, "Magic", Sign.Fire), (StatusTypes.Mnd, "Mind", Sign.Eye),
        (StatusTypes.Dex, "Dexterity", Sign.Target), (StatusTypes.Mov, "Move", Sign.Boot), (StatusTypes.Jmp, "Jump", Sign.Steps),
    ];

    /// <summary>Fewer players ask for these, so they stand with the profile.</summary>
    private static readonly (StatusTypes Kind, string Name, Sign Sign)[] OtherStatuses =
    [
        (StatusTypes.Mp, "Jewels", Sign.Spark), (StatusTypes.MpIni, "Head start", Sign.Flag), (StatusTypes.Rec, "Healing", Sign.Plus),
        (StatusTypes.Cri, "Critical", Sign.Burst), (StatusTypes.Luk, "Luck", Sign.Star),
    ];

    private static readonly (eTabButtons Kind, string Name, Sign Sign, string Path, string Cue)[] Tabs =
    [
        (eTabButtons.Equipments, "Gear", Sign.Shield, PATH_EQUIPMENT_WINDOW, "chara_0012"),
        (eTabButtons.Enhance, "Level", Sign.Up, PATH_UNIT_ENHANCE_WINDOW, "chara_0016"),
        (eTabButtons.AbilityUpAndSet, "Skills", Sign.Spark, PATH_ABILITY_UP_AND_SET_WINDOW, "chara_0014"),
        (eTabButtons.InvalidSkill, "Auto", Sign.Auto, PATH_INVALID_SKILL_WINDOW, ""),
        (eTabButtons.TruthEquipment, "Heirloom", Sign.Sword, PATH_TRUTH_EQUIPMENT_WINDOW, "chara_0015"),
        (eTabButtons.SkinSelect, "Clothes", Sign.Unit, PATH_SKIN_SELECT_WINDOW, ""),
        (eTabButtons.UnitProfile, "Profile", Sign.Book, PATH_UNIT_PROFILE_WINDOW, "chara_0001"),
    ];

    [Tree(UnitManagementWindow.PATH_UNIT_INVENTORY_WINDOW)]
    private static GameObject Screen()
    {
        var screen = Ui.Screen<UnitEnhanceV3>("Unit");
        var window = screen.GameObject.Add<WindowController>();
        window.UpdateCollision = true;
        screen.Plays(Motions.ByNumber(frame: "Body"));
        screen.UnitInfo = screen.GameObject;
        var tile = screen.GameObject.Add<UnitIcon>();
        tile.Name = Ui.Header(screen, "", "UNIT_CLOSE");
        screen.Event("UNIT_CLOSE").Link(screen.Pins(), PIN_IN_CLOSE);
        screen.Event(LeadChanged).Link(screen.Pins(), PIN_IN_REBUILD);
        foreach (int leaving in new[] { PIN_OUT_TOBIRA, PIN_OUT_RUNE }) screen.Pins().Link(leaving, screen.Pins(), PIN_IN_VOICE_OFF);
        screen.Pins().Raises(PIN_OUT_HOME, Home.Rooms.Return);
        Values.Purse(screen);

        Figure(screen, tile, Ui.Make<RectTransform>(screen, "Figure").Share());
        var tabs = Ui.Stack(screen, 12).Named("Tabs").Size(width: 88);
        tabs.ChildAlign = Align.UpperLeft;
        var group = tabs.GameObject.Add<ToggleGroup>();
        screen.Tabs = [.. Tabs.Select(tab => new Tab { Kind = tab.Kind, Path = tab.Path, VoiceCue = tab.Cue, Button = TabButton(tabs, group, tab.Name, tab.Sign) })];
        (screen.GearBadge, screen.LevelBadge, screen.SkillBadge) = (Grows(eTabButtons.Equipments), Grows(eTabButtons.Enhance), Grows(eTabButtons.AbilityUpAndSet));
        screen.TruthEquipmentBadge = Grows(eTabButtons.TruthEquipment).Transform.Shows(ParameterTypes.TRUTH_EQUIPMENT_LVUP_BADGE).Get<GameParameter>()!;
        tabs.Transform.Parent!.Get<RowLayout>()!.Spacing = 14;

        var sheet = Ui.Panel(screen, Plate.Window, 24, 10).Size(width: PageWidth + 48);
        sheet.Get<ColumnLayout>()!.Padding = new Padding(24, 24, 18, 24);
        Level(screen, Ui.Line(sheet, 8).Size(height: 42));
        screen.mJobIconScrollListController = JobStrip(Ui.Line(sheet).Size(height: 66));
        screen.TabPageParent = Ui.Make<RectTransform>(sheet, "Pages").Size(PageWidth, PageHeight);
        Guide.Lessons.AtUnit(screen.Pins(), PIN_OUT_OTHER_UNIT);
        StatusGrid(screen);
        Windows(screen);
        Voices(screen);
        return screen.GameObject;

        // Lower than elsewhere, or the sign lies on the tab above while that is the chosen one.
        GameObject Grows(eTabButtons kind) =>
            Ui.Grows(Ui.WhileClosed(Array.Find(screen.Tabs, tab => tab.Kind == kind)!.Button)).Transform.Place(Align.UpperRight, 10, 6, 0, 30).GameObject;
    }

    private static void Windows(UnitEnhanceV3 screen)
    {
        (screen.Prefab_LeveUp, screen.Prefab_Kakusei, screen.Prefab_Evolution) = (Results.LevelUp, Results.Awakening, Results.Evolution);
        (screen.Prefab_JobRankUp, screen.Prefab_JobUnlock, screen.Prefab_JobMaster) = (Results.RankUp, Results.JobUnlock, Results.JobMaster);
        screen.Prefab_JobChange = screen.Prefab_JobCC = Results.JobChange;
        (screen.Prefab_NewAbilityList, screen.Prefab_NewSkillList, screen.Prefab_ReturnItems) = (Results.Abilities, Results.Skills, Results.Returned);
        (screen.Prefab_IkkatsuEquip, screen.Prefab_EquipOnly) = (GearWindows.RankUp, GearWindows.EquipOnly);
        screen.Prefab_Unlock_Tobira = PREFAB_PATH_TOBIRA_LEVEL_MAX;
        screen.Prefab_AbilityPicker = AbilityWindows.Picker;
        screen.Prefab_ParamTooltip = Ref.To<Tooltip>(Results.Note);
        screen.EquipSlotEffect = screen.JobRankUpEffect = screen.JobChangeButtonEffect = screen.AbilityRankUpEffect = Ref.To<GameObject>(Results.Flash);
        screen.ExpOverflowWarning = "sys.UE_EXP_OVERFLOW";
    }

    private static void Voices(UnitEnhanceV3 screen)
    {
        screen.mVO_TobiraOpenCueID = "chara_0022";
        screen.mVO_TobiraEnhanceCueID = "chara_0017";
        screen.mVO_TobiraMaxCueID = "chara_0023";
        screen.m_VO_TobiraUnlock = "chara_0022";
    }

    /// <summary>Most weapons are held on one side, so that the feet aren't in the middle of the picture.</summary>
    [Data(UnitImagePositionSettings.RESOURCE_PATH)]
    private static UnitImagePositionSettings Places()
    {
        return new() { m_UnitImagePositions = [At("BRAMM", -56), At("HARKEN", -56), At("ELSPETH", -27), At("INGRIT", -26), At("LINYA", -29), At("RENN", -26), At("SABET", -24), At("QUILL", -27), .. new[] { "ELSPETH", "LINYA", "RENN" }.Select(static name => At(name, -27, "fair"))] };

        static UnitImagePositionSettings.UnitImagePosition At(string name, float x, string skin = "") => new() { m_Iname = "UN_V2_" + name, m_SkinAsset = skin, m_Position = new(x, PictureY) };
    }

    private static void Figure(UnitEnhanceV3 screen, UnitIcon tile, RectTransform area)
    {
        Diamond(area, 376, Color.White with { A = 0.12f });
        Diamond(area, 344, Skin.Ink);
        tile.Tint = Diamond(area, 338, Color.White);
        Floor(area, -166);
        screen.Stage = Ui.Preview(area).Place(Align.MiddleCenter, 0, 44, 520, 560);
        screen.Stage.Enabled = screen.Stage.Picture!.Enabled = false;
        (screen.mBGUnitImage, screen.BGUnitImageFadeTime) = (Ui.Picture(area).Place(Align.MiddleCenter, 0, PictureY, 391, 440).Hidden(), 0.3f);
        Ui.TapArea(area).Place(Align.MiddleCenter, 0, 0, 260, 420).Click(screen.PlayReaction);

        var card = Ui.Panel(area, Plate.Card, 0).Named("Card").Place(Align.UpperLeft, 0, 0, 176, 100);
        tile.Element = UnitParts.Element(card, 42);
        tile.Job = Ui.Text(card, "", TextLook.Heading).Place(Align.UpperLeft, 40, -8, 124, 30);
        tile.Job.Wrap = false;
        tile.Job.BestFit = true;
        tile.Job.MinSize = 14;
        tile.Job.MaxSize = tile.Job.Size;
        tile.Rarity = UnitParts.Pips(Ui.Line(card).Place(Align.UpperLeft, 16, -40, 150, 22), 22);
        var power = Ui.Line(card, 6).Place(Align.UpperLeft, 18, -64, 150, 24);
        Ui.Icon(power, Sign.Sword, 18);
        tile.Power = Ui.Text(power, "", TextLook.Number);

        var favourites = screen.Node<FlowNode_ReqUnitFavorite>().Ignores(FlowNode_ReqUnitFavorite.PIN_OUT_FAILED);
        favourites.Link([FlowNode_ReqUnitFavorite.PIN_OUT_ON, FlowNode_ReqUnitFavorite.PIN_OUT_OFF], screen.Pins(), PIN_IN_REFRESH_DETAIL);
        var like = Ui.TapArea(card).Named("Favourite").Place(Align.LowerRight, -4, 4, 44, 44).Leads(favourites, FlowNode_ReqUnitFavorite.PIN_IN_ON);
        Ui.Icon(like, Sign.Heart).Place(Align.MiddleCenter, 0, 0, ToolSign, ToolSign).Colored(Skin.Line);
        var liked = Ui.TapArea(like).Leads(favourites, FlowNode_ReqUnitFavorite.PIN_IN_OFF);
        GrowthParts.Heart(liked, ToolSign).Place(Align.MiddleCenter, 0, 0, ToolSign, ToolSign);
        (screen.Favorite, screen.OnlyForOwn) = (liked.GameObject, [like.GameObject]);
        screen.GuestPanel = GuestWindows.Panel(screen, area).Place(Align.UpperLeft, 0, -112, 176, 136);
        screen.PrevUnitButton = Ui.Button(area, "", icon: Sign.Back).Named("Previous").Place(Align.MiddleLeft, 0, 10, 50, 60);
        screen.NextUnitButton = Ui.Button(area, "", icon: Sign.Next).Named("Next").Place(Align.MiddleRight, -8, 10, 50, 60);
        Limits(screen, Ui.Line(area, 8, Align.MiddleRight).Named("Limits").Place(Align.UpperRight, -8, 0, 324, 56));
        Tools(screen, Ui.Line(area, 8, Align.MiddleCenter).Named("Tools").Place(Align.LowerLeft, 0, 0, 508, 56));
        screen.JobChangeButton = Ui.Button(area, "Take this job", ButtonKind.Cobalt).Place(Align.LowerRight, -8, 68, 190, 52).WhyNot("sys.UE_JOB_NOT_UNLOCKED");
    }

    /// <summary>Ways to grow beyond levels and gear. Each comes when the player is far enough for it.</summary>
    private static void Limits(UnitEnhanceV3 screen, RowLayout line)
    {
        screen.UnitKakuseiButton = Tool(line, "Awaken", Sign.Shine, ButtonKind.Cobalt).WhyNot("Awake as can be. If it can still evolve, that opens more.");
        screen.UnitEvolutionButton = Tool(line, "Evolve", Sign.Crown, ButtonKind.Cobalt).WhyNot("It has all its diamonds.");
        screen.UnitUnlockTobiraButton = Tool(line, "Front door", Sign.Lock, ButtonKind.Cobalt).Leads(screen.Pins(), PIN_IN_UNLOCK_TOBIRA);
        screen.UnitGoTobiraButton = Tool(line, "Doors", Sign.Home, ButtonKind.Cobalt).Leads(screen.Pins(), PIN_IN_GO_TOBIRA);
        screen.UnitGoRuneButton = Tool(line, "Runes", Sign.Link, ButtonKind.Cobalt).Leads(screen.Pins(), PIN_IN_GO_RUNE);
        (screen.KakuseiBadge, screen.EvolutionBadge, screen.RuneBadge) = (Ui.Grows(screen.UnitKakuseiButton), Ui.Grows(screen.UnitEvolutionButton), Ui.Grows(screen.UnitGoRuneButton));
        (screen.UnlockTobiraBadge, screen.GoTobiraBadge) = (Ui.Grows(screen.UnitUnlockTobiraButton), Ui.Grows(screen.UnitGoTobiraButton));
        Guide.Lessons.AtDoors(screen.Pins(), PIN_OUT_TIPS, line);
    }

    /// <summary>What tells more about the unit. Those that have nothing to tell are away.</summary>
    private static void Tools(UnitEnhanceV3 screen, RowLayout line)
    {
        Tool(line, "Look", Sign.Eye).Click("UNIT_LOOK");
        screen.Event("UNIT_LOOK").Link(screen.Pins(), PIN_IN_VIEWER);
        Tool(line, "Picture", Sign.Swap).Named("Figure or picture").Click("UNIT_VIEW");
        var view = screen.Node<FlowNode_UnitViewType>();
        var now = screen.Event("UNIT_VIEW").Link(screen.Node<FlowNode_SwitchUnitViewType>());
        now.Link(FlowNode_SwitchUnitViewType.PIN_OUT_CASE_3D, view, FlowNode_UnitViewType.PIN_IN_SET_2D_VIEW_MODE);
        now.Link(FlowNode_SwitchUnitViewType.PIN_OUT_CASE_2D, view, FlowNode_UnitViewType.PIN_IN_SET_3D_VIEW_MODE);
        Tool(line, "Reach", Sign.Target).Click("UNIT_REACH");
        screen.Event("UNIT_REACH").Opens("Triggered", LimitWindows.Reach);
        (screen.ButtonMapEffectJob, screen.PrefabMapEffectJob) = (Tool(line, "Grounds", Sign.Flag).Named("Home grounds"), Screens.HomeGround.JobPath);
        screen.CharaQuestButton = Tool(line, "Tales", Sign.Book);
        screen.CharaQuestBadge = Ui.Waits(screen.CharaQuestButton);
        screen.mExternalButton = Tool(Screens.Advice.Button(line, ExternalLinkButton.eDisplayType.Unit, ButtonSize.Small), Sign.Chat).Get<ExternalLinkButton>();
    }

    private static VIDA_Button Tool(RowLayout line, string word, Sign sign, ButtonKind kind = ButtonKind.Plain) => Tool(Ui.Button(line, word, kind, ButtonSize.Small).Named(word), sign);

    /// <summary>A sign above the button's word.</summary>
    private static VIDA_Button Tool(VIDA_Button button, Sign sign)
    {
        button.Size(75, 56).Face!.Get<RowLayout>()!.Padding = new Padding(6, 6, 26, 0);
        var word = button.InChildren<Label>()!;
        word.Size = 15;
        Ui.Icon(button.Face!, sign).Place(Align.UpperCenter, 0, -8, ToolSign, ToolSign).Colored(word.Color);
        return button;
    }

    /// <summary>A tile for somebody to stand on.</summary>
    public static void Floor(EngineObject area, float y, float scale = 1)
    {
        var floor = Ui.Make<RectTransform>(area, "Floor").Place(Align.MiddleCenter, 0, y, 0, 0);
        floor.LocalScale = new(scale, 0.34f * scale, 1);
        Slab(floor, 226, Skin.Ink, 6, -62);
        Slab(floor, 222, Color.FromRgb(0xD99C6E), 0, -58);
        Diamond(floor, 224, Skin.Ink, -2);
        Diamond(floor, 218, Color.FromRgb(0xF3EAD6), 0);
    }

    private static Image Diamond(EngineObject parent, float side, Color color, float y = 20)
    {
        var square = Ui.Image(parent, color).Place(Align.MiddleCenter, 0, y, side, side);
        square.Transform.LocalRotation = Angles.Euler(0, 0, 45);
        square.RaycastTarget = false;
        return square;
    }

    /// <summary>A tile seen from its corner, from the middle of its top to that of its bottom.</summary>
    private static void Slab(EngineObject parent, float side, Color color, float top, float bottom)
    {
        Diamond(parent, side, color, top);
        Diamond(parent, side, color, bottom);
        Ui.Image(parent, color).Place(Align.MiddleCenter, 0, (top + bottom) / 2, side * MathF.Sqrt(2), top - bottom).RaycastTarget = false;
    }

    private static Toggle TabButton(EngineObject column, ToggleGroup group, string name, Sign sign)
    {
        var tab = Ui.TabButton(column, name, group).Named(name).Size(88, 78);
        foreach (var label in tab.AllInChildren<Label>(inactive: true))
        {
            label.Place(Align.LowerCenter, 0, 10, 88, 24).Size = 18;
            Ui.Icon(label, sign, 30).Place(Align.UpperCenter, 0, 32, 30, 30).Color = label.Color;
        }
        return tab;
    }

    private static void Level(UnitEnhanceV3 screen, EngineObject line)
    {
        screen.UnitLevel = Ui.Text(line, "", TextLook.Title);
        screen.UnitLevelCap = Ui.Text(line, "", TextLook.Number).Size(width: 58).Colored(Skin.Ink2);
        screen.UnitEXPSlider = Ui.Gauge(line, GaugeKind.Experience, 0).Grow();
        screen.UnitExpNext = Ui.Text(line, "", TextLook.Secondary, Align.MiddleRight).Size(width: 130);
        (screen.UnitLevelColor, screen.CappedUnitLevelColor) = (Skin.Ink, Skin.Copper);
    }

    /// <summary>A dial of jobs, as wide as the sheet, with the one on show in the middle.</summary>
    private static JobIconScrollListController JobStrip(EngineObject line)
    {
        var area = Ui.Image(line, Color.Clear).Named("Jobs").Cover(-24, -22, -24, -8);
        area.GameObject.Add<ClipArea>();
        var scroll = area.GameObject.Add<ScrollAutoFit>();
        scroll.UseAutoFit = true;
        scroll.HorizontalMode = true;
        scroll.Horizontal = true;
        scroll.Vertical = false;
        (scroll.Movement, scroll.ItemScale, scroll.ScrollSensitivity) = (ScrollMovement.Free, 1, 0);
        var view = scroll.ViewArea = Ui.Clear(area, "View");
        var content = scroll.Content = Ui.Make<RectTransform>(view, "Content").Place(Align.MiddleLeft, 0, 0, 0, 0);
        var strip = content.GameObject.Add<JobIconScrollListController>();
        var dial = content.GameObject.Add<ScrollClamped_JobIcons>();
        (strip.mViewPort, dial.ViewObj, dial.AutoFit) = (view, view, scroll);

        var pair = Ui.Line(content, 8, Align.MiddleCenter).Named("Job").Place(Align.MiddleLeft, 0, -4, 288, 72);
        (pair.ControlWidth, pair.ControlHeight) = (false, false);
        strip.mTemplateItem = (RectTransform)pair.Transform;
        strip.mTemplateItem.Pivot = new(0.5f);
        var icon = pair.GameObject.Add<UnitInventoryJobIcon>();
        (icon.base_job_icon_button, icon.cc_job_icon_button) = (JobButton(pair, 156), JobButton(pair, 140));
        icon.active_job_indicator = Ui.Icon(icon.base_job_icon_button, Emblem.Pip).Place(Align.UpperLeft, -6, 6, 24, 24).GameObject;
        return strip;
    }

    private static VIDA_Button JobButton(EngineObject pair, float width)
    {
        var row = GrowthParts.Row(pair, 72, 30);
        ((RectTransform)row.Transform).SizeDelta = new(width, 72);
        (row.Get<RowLayout>()!.Padding, row.Get<RowLayout>()!.Spacing) = (new Padding(6, 8, 5, 8), 4);
        foreach (var (text, size) in new[] { (row.Title!, 20), (row.Detail!, 16) }) (text.Wrap, text.Size) = (false, size);
        row.Amount!.Hidden();
        Ui.Image(row.Icon!, Skin.Mist with { A = 0.6f }).Named("Veil").Cover();
        Ui.Icon(Ui.Panel(row.Icon!, Plate.Inset, 0).Named("Lock").Cover(), Sign.Lock).Cover(6, 6, 6, 6).Colored(Skin.Slate);
        GrowthParts.Chosen(row).Name = "Chosen";
        Ui.Grows(row).Get<RowLayout>()!.Named("Grows").Place(Align.UpperRight, 5, 16, 0, 30); // the next job lies over what stands out at the side
        return Ui.Press(row).Plays(Motions.Flags(("on", "Chosen", true), ("hilit", "Grows", true), ("disabled", "Picture/Lock", true), ("unlocked", "Picture/Veil", false)));
    }

    private static void StatusGrid(UnitEnhanceV3 screen)
    {
        var (first, others) = (Grid("Values", ValuesHeight), Grid("Other values", OtherValuesHeight));
        var labels = Statuses.Select(status => (status.Kind, Label: Value(first, status.Kind.ToString(), status.Name, status.Sign)))
            .Concat(OtherStatuses.Select(status => (status.Kind, Label: Value(others, status.Kind.ToString(), status.Name, status.Sign))));
        screen.mStatusParamSlots = [.. labels.OrderBy(static value => value.Kind).Select(static value => value.Label)];
        screen.Param_Renkei = Value(others, "Renkei", "Teamwork", Sign.Link);
        (screen.DefaultParamColor, screen.ParamUpColor, screen.ParamDownColor) = (Skin.Ink, Skin.Copper, Skin.Iron);
        (screen.ParamUpEffect, screen.ParamDownEffect) = (Ref.To<Label>(Results.Rise), Ref.To<Label>(Results.Fall));
        ShowOn(first, eTabButtons.Equipments, eTabButtons.Enhance);
        ShowOn(others, eTabButtons.UnitProfile);

        GridLayout Grid(string name, float height) => GrowthParts.Grid(screen.TabPageParent, 3, new(195, 31), 5).Named(name).Place(Align.UpperLeft, 0, 0, PageWidth, height);

        void ShowOn(GridLayout grid, params eTabButtons[] tabs)
        {
            var toggle = screen.Node<FlowNode_ToggleGameObject>(n => n.Target = grid.GameObject);
            foreach (var (pin, tab) in TabsByPin.Index()) screen.Pins().Link(PIN_OUT_FIRST_TAB + pin, toggle, tabs.Contains(tab) ? "Enable" : "Disable");
        }
    }

    private static Label Value(EngineObject grid, string key, string name, Sign sign)
    {
        var plate = Ui.Panel(grid, Plate.Inset, 0).Named(key);
        Ui.Icon(plate, sign).Place(Align.MiddleLeft, 10, 0, 18, 18);
        Ui.Text(plate, name, TextLook.Secondary).Cover(36, 0, 0, 0).Colored(Skin.Ink);
        return Ui.Text(plate, "", TextLook.Number, Align.MiddleRight).Cover(0, 0, 10, 0);
    }
}
