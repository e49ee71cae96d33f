using Content.Kit;
using static Content.Kit.GrowthParts;

namespace Content.Units;

/// <summary>What the player sees once a unit has grown.</summary>
internal static class Results
{
    public const string LevelUp = Folder + "LevelUp", Awakening = Folder + "Awakening", Evolution = Folder + "Evolution";
    public const string RankUp = Folder + "JobRankUp", JobUnlock = Folder + "JobUnlock", JobChange = Folder + "JobChange", JobMaster = Folder + "JobMaster";
    public const string Abilities = Folder + "NewAbilities", Skills = Folder + "NewSkills", Returned = Folder + "ReturnedItems";
    public const string Rise = Folder + "ParamUp", Fall = Folder + "ParamDown", Flash = Folder + "SlotFlash", Note = Folder + "Tooltip";

    public const string Joined = Folder + "Joined";

    private const string Folder = "UI/UnitInventory/";

    /// <summary>A grid of items with their names and counts; answers its template.</summary>
    public static GrowthRow Items(Component window)
    {
        var list = Ui.List(window, 5, new(114, 146), 8);
        list.Content!.Get<GridLayout>()!.ChildAlign = Align.UpperCenter; // often there is only one
        var tile = Tile(list, 80, 114).Hidden();
        tile.Amount!.Place(Align.UpperCenter, 0, -85, 114, 22);
        tile.Title = Ui.Text(tile, "", TextLook.Small, Align.UpperCenter).Place(Align.LowerCenter, 0, 0, 118, 38);
        return tile;
    }

    [Tree(LevelUp)]
    private static GameObject LevelUpBanner()
    {
        // It stands over the figure without a shade, so that the values can be seen to rise.
        var banner = Popup<GrowthBanner>("Level up!", out var window, 400, closable: false);
        window.Transform.Find("Shade")!.Get<Image>()!.Color = Color.Clear;
        var frame = window.Transform.Find("Frame")!.Get<Image>()!;
        frame.Sprite = Skin.Of(Plate.Dark);
        ((RectTransform)frame.Transform).AnchoredPosition = new(-382, -190);
        Numbers(banner, Align.MiddleCenter);
        banner.CloseButtons = [Ui.TapArea(banner.GameObject).GoesBack()];
        banner.Lifetime = 0.6f; // whoever reads on waits for it
        return banner.GameObject;
    }

    [Tree(Awakening)]
    private static GameObject AwakeningBanner()
    {
        var awakening = Lit<UnitKakusei>("Awakened!", out var window);
        Numbers(awakening, Align.MiddleLeft);
        awakening.Gains = Ui.Text(window, "", TextLook.Heading);
        awakening.JobUnlocks = Lesson(Ui.Stack(window, 8), 60);
        return Understood(awakening);
    }

    [Tree(Evolution)]
    private static GameObject EvolutionBanner() => WithGains(Banner("Evolved!"));

    [Tree(Joined)]
    private static GameObject JoinedWindow()
    {
        var joined = Popup<UnitGetWindow>("Welcome!", out var window, 560, closable: false);
        var tile = joined.GameObject.Add<UnitIcon>();
        var figure = Ui.Make<RectTransform>(window, "Figure").Size(height: 206).Grow();
        joined.NormalGetEffect = Light(Skin.Line, 0.5f);
        joined.RareGetEffect = Light(Skin.Cobalt, 0.5f);
        joined.SRareGetEffect = Light(Skin.Yolk, 0.9f);
        (tile.Icon, tile.IsLarge) = (Ui.Picture(figure).Place(Align.MiddleCenter, 0, 0, 228, 228).Pops(), true);
        tile.Name = Ui.Text(window, "", TextLook.Title, Align.MiddleCenter);
        var words = Ui.Line(window, 8, Align.MiddleCenter);
        joined.Remark = Ui.Text(words, "joins the crew.", TextLook.Secondary);
        joined.ShardNum = Ui.Text(words, "", TextLook.Heading).Colored(Skin.Copper);
        var shards = Ui.Make<RectTransform>(window, "Shards").Size(height: 180).Grow();
        Summons.ShardGauges.Make<GetUnitShard>(shards, 0, 0, stays: true);
        joined.ShardGauge = shards.Hidden().GameObject;
        joined.CloseButton = Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220).GoesBack();
        return joined.GameObject;

        // Whoever steps into it says hello.
        GameObject Light(Color color, float strength)
        {
            var light = Ui.Image(figure, Ref.To<Sprite>("Kiln/rays")).Place(Align.MiddleCenter, 0, 0, 330, 330)
                .Colored(color with { A = strength }).Plays(Motions.Turning()).Hidden().GameObject;
            var hello = light.Add<UnitVoice>();
            (hello.CueName, hello.PlayOnAwake) = ("charactorname_chara_0001", true);
            return light;
        }
    }

    [Tree(RankUp)]
    private static GameObject RankUpWindow() => Job("Rank up!");

    [Tree(JobUnlock)]
    private static GameObject UnlockWindow()
    {
        var unlock = Lit<UnitJobUnlock>("A new job!", out var window);
        unlock.Job = Lesson(window, 68).Pops();
        unlock.Job.GameObject.SetActive(true);
        Understood(unlock);
        unlock.TakeUpButton = Ui.Button(unlock.CloseButtons[0].Transform.Parent!, "Take it up").Size(width: 220);
        unlock.Pins().Link(UnitJobUnlock.PIN_OUT_TAKE_UP, unlock.Node<FlowNode_SetJob>()).Link("Success", unlock.Pins(), UnitJobUnlock.PIN_IN_TAKEN_UP);
        return unlock.GameObject;
    }

    [Tree(JobChange)]
    private static GameObject ChangeWindow() => Job("Job changed");

    [Tree(JobMaster)]
    private static GameObject MasterWindow() => Changes("Job mastered!", "What was learnt here now counts in every job.");

    [Tree(UnitEnhanceV3.PREFAB_PATH_TRUTH_EQUIPMENT_LVUP)]
    private static GameObject HeirloomWindow() => Changes("Good as new!", "The heirloom gives more in every job.");

    [Tree(Abilities)]
    private static GameObject AbilityWindow()
    {
        var learnt = Lit<UnitLearnAbilityWindow>("New ability", out var window);
        var element = Ui.Stack(Ui.Stack(window, 8), 4);
        var lesson = learnt.LearnAbilityTemplate = element.GameObject.Add<UnitLearnAbilityElement>().Hidden();
        lesson.Ability = Lesson(element, 60);
        lesson.Ability.GameObject.SetActive(true);
        lesson.SkillTemplate = Lesson(element);
        lesson.SkillTemplate.Size(height: 58);
        Ui.Text(window, "What a job teaches goes into a free slot. Under Skills you can choose otherwise.", TextLook.Secondary);
        return Understood(learnt);
    }

    [Tree(Skills)]
    private static GameObject SkillWindow()
    {
        var learnt = Lit<UnitLearnSkillWindow>("New skill", out var window);
        learnt.SkillTemplate = Lesson(Ui.Stack(window, 8));
        return Understood(learnt);
    }

    [Tree(Returned)]
    private static GameObject ReturnedWindow()
    {
        var returned = Popup<ItemStacksWindow>("Back in the bag", out var window, 700, closable: false);
        returned.ItemTemplate = Items(window);
        return Understood(returned);
    }

    [Tree(Rise)]
    private static GameObject RiseNumber() => Delta(Skin.Copper);

    [Tree(Fall)]
    private static GameObject FallNumber() => Delta(Skin.Iron);

    [Tree(Flash)]
    private static GameObject SlotFlash()
    {
        var top = Passing("Flash", 0.5f, new MotionClip().Fade(1, 0, 0.45f).Zoom(1, 1.5f, 0.45f));
        Ui.Image(top, Things.Grounds[4]).Cover();
        return top.Get<RectTransform>()!.Cover().GameObject;
    }

    [Tree(Note)]
    private static GameObject Tooltip()
    {
        var top = new GameObject("Tooltip", typeof(Canvas), typeof(VIDA_CanvasScaler));
        top.Get<Canvas>()!.SortingOrder = short.MaxValue;
        var note = top.Add<Tooltip>();
        var plate = Ui.Panel(top, Plate.Dark, 12).Place(Align.UpperCenter, 0, 0, 304, 0);
        plate.GameObject.Add<SizeFitter>().Vertical = FitMode.Preferred;
        note.Body = note.SizeBody = (RectTransform)plate.Transform;
        (note.TooltipText, note.DestroyDelay, note.CloseOnPress) = (Ui.Text(plate, "", TextLook.Secondary), 0, true);
        return top;
    }

    /// <summary>A window for a feast: dark, with the unit in turning rays on the left, and on the right what there is to say.</summary>
    public static T Lit<T>(string title, out WindowController body) where T : GrowthShow, new()
    {
        var show = Ui.Sheet(typeof(T).Name).Add<T>();
        var top = Ui.MakeRect("Window");
        top.SetParent(show.Transform, false);
        Ui.Stretch(top);
        top.GameObject.Add<CanvasGroup>();
        Ground.SetDark(top, true);
        Ui.Image(top, Skin.Ink with { A = 0.97f }).Named("Shade").Cover();
        Ui.Image(top, Ref.To<Sprite>("Kiln/rays")).Place(Align.MiddleCenter, -290, 0, 1000, 1000).Colored(Skin.Yolk with { A = 0.6f })
            .Plays(Motions.Turning());
        show.Stage = Ui.Preview(top).Place(Align.MiddleCenter, -290, 0, 560, 680);
        show.Stage.Picture!.Enabled = false;
        var words = Ui.Stack(top, 18).Named("Frame").Place(Align.MiddleCenter, 300, 0, 580, 600);
        words.ChildAlign = Align.MiddleLeft;
        Ui.Text(words, title, TextLook.KeyNumber).Named("Title").Colored(Skin.Yolk);
        Ground.SetInner(top, words);
        show.Window = body = top.GameObject.Add<WindowController>();
        body.StartOpened = true;
        body.Plays(Motions.Window(body), always: true);
        return show;
    }

    /// <summary>Something that was learnt: its picture, its name and what it does.</summary>
    public static GrowthRow Lesson(EngineObject stack, float picture = 0)
    {
        var plate = Ui.Panel(stack, Plate.Dark, 0).Size(height: 86);
        var lesson = plate.GameObject.Add<GrowthRow>().Hidden();
        var line = Ui.Line(plate, 14).Cover(18, 0, 18, 0);
        if (picture > 0) lesson.Icon = Ui.Picture(line).Size(picture, picture);
        var words = Ui.Stack(line, 0).Share();
        (lesson.Title, lesson.Detail) = (Ui.Text(words, "", TextLook.Heading), Ui.Text(words, "", TextLook.Secondary));
        lesson.Amount = Ui.Text(line, "", TextLook.Number);
        return lesson;
    }

    public static GrowthBanner Banner(string title) => Banner<GrowthBanner>(title);

    public static T Banner<T>(string title) where T : GrowthBanner, new()
    {
        var banner = Lit<T>(title, out _);
        Numbers(banner, Align.MiddleLeft);
        return banner;
    }

    private static void Numbers(GrowthBanner banner, Align align)
    {
        var numbers = Ui.Line(banner.Window, 20, align).Size(height: 90);
        banner.Before = Ui.Text(numbers, "", TextLook.KeyNumber).Colored(Skin.Line);
        Ui.Icon(numbers, Sign.Next, 34).Colored(Skin.Line);
        banner.After = Ui.Text(numbers, "", TextLook.KeyNumber).Colored(Skin.Yolk).Pops();
        banner.After.Size = 72;
    }

    private static GameObject Changes(string title, string remark)
    {
        var changes = Lit<UnitJobMasterWindow>(title, out var window);
        Ui.Text(window, remark, TextLook.Secondary);
        changes.StatusItemTemplate = StatusLine(Ui.Stack(window, 6), Plate.Dark);
        return Understood(changes);
    }

    public static GameObject WithGains(GrowthBanner banner)
    {
        banner.Gains = Ui.Text(banner.Window, "", TextLook.Heading);
        return Understood(banner);
    }

    private static GameObject Job(string title)
    {
        var change = Lit<UnitJobClassChange>(title, out var window);
        var line = Ui.Line(window, 24);
        change.PrevJob = Card(Plate.Inset);
        Ui.Icon(line, Sign.Next, 34);
        change.NextJob = Card(Plate.Row_Chosen).Pops();
        change.Gains = Ui.Text(window, "", TextLook.Strong);
        return Understood(change);

        GrowthRow Card(Plate plate)
        {
            var card = Ui.Panel(line, plate, 0).Size(210, 200).GameObject.Add<GrowthRow>();
            card.Icon = Ui.Picture(card).Place(Align.UpperCenter, 0, -18, 96, 96);
            card.Title = Ui.Text(card, "", TextLook.Name, Align.MiddleCenter).Place(Align.LowerCenter, 0, 48, 200, 32);
            card.Detail = Ui.Text(card, "", TextLook.Number, Align.MiddleCenter).Place(Align.LowerCenter, 0, 20, 200, 26);
            return card;
        }
    }

    private static T Pops<T>(this T part) where T : Component =>
        part.Plays(new MotionGraph().State("shown", new MotionClip().Zoom(0.4f, 1.2f, 0.3f).Zoom(1.2f, 1, 0.2f, begin: 0.3f)));

    private static GameObject Delta(Color color)
    {
        var top = Passing("Delta", 1.8f, new MotionClip().Zoom(1.6f, 1, 0.2f).Fade(1, 1, 1.4f).Fade(1, 0, 0.35f, begin: 1.4f));
        var number = top.Add<Label>().Place(Align.MiddleRight, -56, 0, 52, 24);
        Skin.Dress(number, TextLook.Number, false);
        (number.Color, number.Align, number.Size, number.RaycastTarget) = (color, Align.MiddleRight, 15, false); // or a long name runs into it
        return top;
    }

    private static GameObject Passing(string name, float seconds, MotionClip clip)
    {
        var top = new GameObject(name, typeof(RectTransform), typeof(CanvasGroup));
        top.Add<DestructTimer>().Plays(new MotionGraph().State("shown", clip)).Timer = seconds;
        return top;
    }
}
