using Content.Kit;

namespace Content.Battle;

/// <summary>What floats over units: bars of health, signs, and marks of who is meant.</summary>
internal static partial class Gauges
{
    public const string TargetMarkPath = Folder + "TargetMark";
    private const string Folder = "UI/Battle/";
    private const float BarWidth = 82, Diamond = 34;

    public static void AddTo(QuestAssets assets)
    {
        assets.PlayerHPGauge = Ref.To<UnitGauge>(Folder + "Gauges/Player");
        assets.EnemyHPGauge = Ref.To<UnitGauge>(Folder + "Gauges/Enemy");
        assets.EnemyBossHPGauge = Ref.To<UnitGauge>(Folder + "Gauges/Boss");
        assets.UnitCursor = Ref.To<UnitCursor>(Folder + "Cursor");
        assets.TargetMarker = Ref.To<GameObject>(TargetMarkPath);
        assets.ChiefMark = Ref.To<GameObject>(Folder + "Chief");
    }

    [Tree(Folder + "Gauges")]
    private static IEnumerable<(string Name, GameObject Tree)> All() =>
        [("Player", Gauge("player", BarWidth, 5)), ("Enemy", Gauge("enemy", BarWidth, 5)), ("Boss", Gauge("enemy", BarWidth * 2, 10))];

    /// <summary>Beside the gauge of the foe whose fall decides the battle.</summary>
    [Tree(Folder + "Chief")]
    private static GameObject Chief()
    {
        var sign = Ui.Image(Ui.MakeRect("Chief").Place(Align.MiddleLeft, -27, 0, 32, 32), Skin.Piece("Marks/chief")).Cover();
        sign.RaycastTarget = false;
        return sign.Transform.Parent!.GameObject;
    }

    private static GameObject Gauge(string side, float width, int parts)
    {
        var top = Ui.MakeRect("Gauge");
        (top.SizeDelta, top.Pivot) = (new(width + Diamond, Diamond), new(0.5f, 0.2f)); // above the head, not on it
        var gauge = top.GameObject.Add<UnitGauge>();
        gauge.MainGauge = Ui.HealthGauge(top, out gauge.MaxGauge, parts, thin: true);
        var frame = gauge.MainGauge.Transform.Parent!.Parent!.Get<Image>()!.Place(Align.MiddleCenter, Diamond / 2 - 7, 0, width, 14);

        var diamond = Ui.Image(top, Skin.Piece("team_" + side)).Named("Team").Place(Align.MiddleLeft, 0, 0, Diamond, Diamond);
        var element = Ui.Make<RectTransform>(top, "Element").Place(Align.MiddleLeft, 0, 0, Diamond, Diamond);
        var shown = Ui.Image(element).Named("Icon").Place(Align.MiddleCenter, 0, 0, 21, 21);
        (gauge.ElementIcon, gauge.ElementIconImage) = (element.GameObject, shown);
        gauge.ElementIconWeakOverlay = Sign(element, Kit.Sign.Burst, Skin.Yolk);
        gauge.ElementIconResistOverlay = Sign(element, Kit.Sign.Shield, Skin.Line);
        diamond.RaycastTarget = false;
        gauge.Frame = [frame.GameObject, diamond.GameObject];
        gauge.Leader = Ui.Text(top, "", TextLook.Small, Align.MiddleLeft).BeforeSky().Place(Align.MiddleLeft, Diamond + 2, 15, width, 16);
        gauge.Leader.Color = Color.White;
        gauge.WeakTemplate = HitSign(top, Kit.Sign.Burst, Skin.Yolk);
        gauge.ResistTemplate = HitSign(top, Kit.Sign.Shield, Skin.Line);

        var beside = Ui.Line(top, 2).Named("Beside").Place(Align.MiddleRight, 72, 0, 80, 22);
        AddManipulates(gauge, beside);
        AddConditions(gauge, top, beside);
        AddMarks(gauge, top);
        gauge.Plays(new MotionGraph()
            .State("normal", new MotionClip().Zoom(1.12f, 1, 0.12f)).State("busy", new MotionClip().Zoom(1, 1.12f, 0.12f))
            .Go("busy", "mode", 1).Go("busy", "mode", 2).Go("normal", "mode", 0).Go("normal", "mode", 3));
        return top.GameObject;
    }

    // Whether an aimed attack suits the element.
    private static GameObject Sign(RectTransform on, Sign sign, Color color)
    {
        var plate = Plate(on, "ink", sign.ToString()).Place(Align.UpperLeft, -9, 9, 22, 22);
        var icon = Ui.Icon(plate, sign).Place(Align.MiddleCenter, 0, 0, 15, 15);
        icon.Color = color;
        return plate.Hidden().GameObject;
    }

    // Whether a blow met a weakness, while the bar runs down.
    private static GameObject HitSign(RectTransform top, Sign sign, Color color)
    {
        var plate = Plate(top, "ink", "Hit" + sign).Place(Align.MiddleLeft, -24, 0, 32, 32).Plays(new MotionGraph().State("shown", new MotionClip().Zoom(1.8f, 1, 0.2f, Ease.Pop)));
        Ui.Icon(plate, sign).Place(Align.MiddleCenter, 0, 0, 22, 22).Color = color;
        return plate.Hidden().GameObject;
    }

    private static void AddManipulates(UnitGauge gauge, RowLayout beside)
    {
        gauge.twinMode = true;
        gauge.mReflectionIcon = Stud(Kit.Sign.Swap, "cobalt");
        gauge.mAbsorptionIcon = Stud(Kit.Sign.Heart, "copper");

        GameObject Stud(Sign sign, string color)
        {
            var plate = Plate(beside, color, sign.ToString()).Size(22, 22);
            Ui.Icon(plate, sign).Place(Align.MiddleCenter, 0, 0, 14, 14).Color = Color.White;
            return plate.Hidden().GameObject;
        }
    }

    private static void AddConditions(UnitGauge gauge, RectTransform top, Component beside)
    {
        var row = Ui.Line(top, 2, Align.MiddleCenter).Named("Above").Place(Align.UpperCenter, 10, 26, 120, 26);
        gauge.GoCondParent = row.GameObject;
        var bomb = Plate(row, "iron", "Bomb").Size(26, 26);
        gauge.CondBaseItem = bomb.GameObject.Add<UnitGaugeCondIcon>();
        gauge.CondBaseItem.TextTurn = Digit(bomb);
        bomb.Hidden();

        var sentence = gauge.GameObject.Add<DeathSentenceIcon>();
        var skull = Plate(top, "plum", "Sentence").Place(Align.UpperLeft, -4, 30, 30, 30);
        Digit(skull);
        sentence.Template = skull.Hidden().GameObject;

        var charge = gauge.GameObject.Add<ChargeIcon>();
        charge.ChargeIconTemplate = Ui.Icon(top, Emblem.Element_Thunder, 24).Named("Charge").Place(Align.UpperRight, 4, 22, 24, 24).Hidden().GameObject;

        var buffs = Ui.Make<RectTransform>(beside, "Buffs").Size(22, 22).GameObject.Add<UnitBuffDisplay>();
        (gauge.BuffDisplay, buffs.m_Root) = (buffs, buffs.GameObject);
        buffs.m_NodeData = [.. BuffSigns.Select(static sign => new UnitBuffDisplay.NodeData
        {
            buff = sign.Buff, disp = (UnitBuffDisplayNode.DispType)sign.Buff, sprite = Skin.Of(sign.Sign),
        })];
        buffs.m_NodeRoot = BuffNode(buffs);
    }

    private static readonly (UnitBuffDisplayNode.BuffType Buff, Sign Sign)[] BuffSigns =
    [
        (UnitBuffDisplayNode.BuffType.ATK, Kit.Sign.Sword), (UnitBuffDisplayNode.BuffType.DEF, Kit.Sign.Shield),
        (UnitBuffDisplayNode.BuffType.MAG, Kit.Sign.Spark), (UnitBuffDisplayNode.BuffType.MND, Kit.Sign.Book),
        (UnitBuffDisplayNode.BuffType.FTT, Kit.Sign.Target), (UnitBuffDisplayNode.BuffType.FTF, Kit.Sign.Eye),
        (UnitBuffDisplayNode.BuffType.PRT, Kit.Sign.Guild), (UnitBuffDisplayNode.BuffType.GRD, Kit.Sign.Heart),
    ];

    private static UnitBuffDisplayNode BuffNode(Component parent)
    {
        var plate = Plate(parent, "ink", "Buff").Place(Align.MiddleCenter, 0, 0, 22, 22);
        var node = plate.GameObject.Add<UnitBuffDisplayNode>();
        node.Icon = Ui.Image(plate).Named("Icon").Place(Align.MiddleCenter, 0, 0, 14, 14).GameObject;
        var arrows = Ui.Make<RectTransform>(plate, "Arrows").Cover();
        node.Arrows = arrows.GameObject;
        foreach (var (name, turn, color) in new[] { ("arrow_up", 180f, Color.FromRgb(0x6FDCA8)), ("arrow_down", 0f, Color.FromRgb(0xFF836D)) })
        {
            var ground = Plate(arrows, "ink", name).Place(Align.MiddleCenter, 11, -9, 19, 19); // dark, whatever lies behind
            var arrow = Ui.Icon(ground, Kit.Sign.Down).Place(Align.MiddleCenter, 0, 0, 15, 15);
            arrow.Color = color;
            arrow.Transform.LocalEulerAngles = new(0, 0, turn);
        }
        return node;
    }

    private static Image Plate(Component parent, string color, string name) => Ui.Image(parent, Skin.Piece("Marks/plate_" + color)).Named(name);

    private static Label Digit(Component plate)
    {
        var digit = Ui.Text(plate, "0", TextLook.Number, Align.MiddleCenter).Cover(0, 0, 0, 1);
        (digit.Size, digit.Color) = (16, Color.White);
        return digit;
    }

    private static void AddMarks(UnitGauge gauge, RectTransform top)
    {
        var marks = gauge.GameObject.Add<UnitGaugeMark>();
        marks.UnitGauge = gauge;
        var motion = new MotionGraph()
            .State("shown", new MotionClip().Zoom(0.4f, 1, 0.2f, Ease.Pop)).State("chest_kari_end", new MotionClip().Zoom(1, 0, 0.15f).Fade(1, 0, 0.15f))
            .Go("chest_kari_end", "mode", 2);
        marks.MapChest = Mark<Image>("Chest", Skin.Piece("Icons/gift")).GameObject;
        var gem = Mark<ImageArray>("Gem", Skin.Piece("gem"));
        gem.Images = [Skin.Piece("gem"), Skin.Piece("Icons/heart"), Skin.Piece("Icons/burst"), Skin.Piece("Icons/boot")];
        marks.MapGem = gem.GameObject.Add<UnitGaugeGemIcon>();
        marks.MapGem.IconImages = gem;

        T Mark<T>(string name, Sprite sprite) where T : Image =>
            Ui.Image<T>(top, sprite).Named(name).Place(Align.UpperCenter, 10, 28, 26, 26).Plays(motion).Hidden();
    }
}
