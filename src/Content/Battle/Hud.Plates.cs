namespace Content.Battle;

// Who acts, whom he aims at, and what that will bring.
internal static partial class Hud
{
    private const string ActingPlatePath = "UI/Battle/ActingPlate", TargetPlatePath = "UI/Battle/TargetPlate";
    public const string ThingPlatePath = "UI/Battle/ThingPlate", TrapPlatePath = "UI/Battle/TrapPlate", PlacedPlatePath = "UI/Battle/PlacedPlate";
    private const float Width = 318, Height = 126, ForecastWidth = 196, Edge = 24;

    [Tree(ActingPlatePath)]
    private static GameObject Acting()
    {
        var plate = Frame("ActingPlate", Edge, Width);
        UnitCard(plate, mirrored: false);
        Forecast(plate);
        return plate.GameObject;
    }

    [Tree(TargetPlatePath)]
    private static GameObject Target()
    {
        var plate = Frame("TargetPlate", Edge + Width + ForecastWidth + 16, Width);
        UnitCard(plate, mirrored: true);
        AddArrows(plate);
        plate.ProtectIcon = Ui.Icon(Inside(plate), Sign.Shield, 30).Named("Guarded").Place(Align.UpperLeft, -8, 10, 34, 34).Hidden().GameObject;
        plate.FlipButton = Flip(plate, 7000);
        Ui.Button(Inside(plate), "", icon: Sign.Eye).Named("Details").Place(Align.MiddleRight, 56, 0, 48, 46).Click(OpenDetails);
        return plate.GameObject;
    }

    /// <summary>For one of those who are placed before the battle.</summary>
    [Tree(PlacedPlatePath)]
    private static GameObject Placed()
    {
        var plate = Frame("PlacedPlate", Edge, Width);
        UnitCard(plate, mirrored: true);
        AddArrows(plate);
        return plate.GameObject;
    }

    [Tree(ThingPlatePath)]
    private static GameObject Thing()
    {
        var (plate, about) = Note("ThingPlate", ParameterTypes.UNIT_NAME, 7001);
        plate.GimmickDescription = about.Shows(ParameterTypes.GIMMICK_DESCRIPTION).GameObject;
        return plate.GameObject;
    }

    [Tree(TrapPlatePath)]
    private static GameObject Trap()
    {
        var (plate, about) = Note("TrapPlate", ParameterTypes.TRICK_NAME, 7002);
        about.Shows(ParameterTypes.TRICK_DESC);
        Ui.Picture(Inside(plate)).Named("Tile").Place(Align.UpperRight, -14, -6, 48, 48).Shows(ParameterTypes.TRICK_UI_ICON);
        return plate.GameObject;
    }

    private static (TargetPlate Plate, Label About) Note(string name, ParameterTypes title, int flipPin)
    {
        var plate = Frame(name, Edge, 380);
        var card = plate.Transform.Find("Frame")!.Place(Align.LowerCenter, 0, 0, 380, 0);
        card.GameObject.Add<SizeFitter>().Vertical = FitMode.Preferred; // of a chest there is no more to tell than its name
        Ui.Text(card, "", TextLook.Name).Shows(title);
        var about = Ui.Text(card, "", TextLook.Secondary);
        plate.FlipButton = Flip(plate, flipPin);
        return (plate, about);
    }

    private static TargetPlate Frame(string name, float x, float width)
    {
        var top = Ui.MakeRect(name).Place(Align.LowerLeft, x, Edge, width, Height);
        top.GameObject.Add<CanvasGroup>();
        top.GameObject.Add<WindowController>().UpdateCollision = true;
        top.Plays(Motions.ByNumber());
        var card = Ui.Panel(top, Plate.Card).Named("Frame").Cover();
        Ground.SetInner(top, card);
        return top.GameObject.Add<TargetPlate>();
    }

    private static EngineObject Inside(TargetPlate plate) => plate.Transform.Find("Frame")!;

    private static void UnitCard(TargetPlate plate, bool mirrored)
    {
        var card = Inside(plate);
        var (own, far) = mirrored ? (Align.UpperRight, Align.UpperLeft) : (Align.UpperLeft, Align.UpperRight);
        int side = mirrored ? -1 : 1;
        const int portrait = 98, inner = 184;
        var ground = Ui.Image(card, Skin.Piece("portrait_1")).Named("Portrait").Place(own, side * 12, -12, portrait, portrait);
        Ui.Picture(ground).Cover(4, 2, 4, 8).Shows(ParameterTypes.UNIT_ICON);
        Ui.Image(ground, Skin.Piece("portrait_line")).Cover();
        var element = Ui.Image<ImageArray>(ground).Named("Element").Place(own, side * -6, 6, 34, 34);
        element.Images = Skin.Elements;
        plate.GoElement = element.Shows(ParameterTypes.UNIT_ELEMENT).GameObject;

        var name = Ui.Text(card, "", TextLook.Name).Named("Name").Place(far, side * -16 - (mirrored ? 0 : 52), -10, inner - 52, 32).Shows(ParameterTypes.UNIT_NAME);
        name.BestFit = true;
        name.MinSize = 12;
        name.MaxSize = 25;
        var level = Ui.Line(card, 4, Align.MiddleRight).Named("Level").Place(far, mirrored ? 16 + inner - 60 : -16, -12, 60, 28);
        Ui.Word(level, "Lv", TextLook.Small);
        Ui.Text(level, "", TextLook.Number).Shows(ParameterTypes.UNIT_LEVEL);
        plate.GoLvText = level.GameObject;

        var health = Ui.Line(card, 4, Align.MiddleRight).Named("Health").Place(far, side * -16, -42, inner, 24);
        plate.GoHpGaugeNormal = health.GameObject;
        Ui.Text(health, "HP", TextLook.Secondary).Grow();
        Ui.Text(health, "", TextLook.Number).Shows(ParameterTypes.UNIT_HP);
        Ui.Text(health, "/", TextLook.Secondary);
        Ui.Text(health, "", TextLook.Secondary).Shows(ParameterTypes.UNIT_HPMAX);
        plate.HpGauge = Ui.HealthGauge(card, out var most);
        plate.HpMaxGauge = most;
        plate.HpGauge.Transform.Parent!.Parent!.Get<Image>()!.Place(far, side * -16, -68, inner, 22);
        LongHealth(plate, card).Place(far, side * -16, -42, inner, 48);
        var jewels = Ui.Line(card, 6).Named("Jewels").Place(far, side * -16, -90, inner, 22);
        Ui.Gauge(jewels, GaugeKind.Jewel, parts: 5, thin: true).Grow().Shows(ParameterTypes.UNIT_MP);
        Ui.Text(jewels, "", TextLook.Number, Align.MiddleRight).Size(width: 38).Shows(ParameterTypes.UNIT_MP);
        plate.GoMpGuage = jewels.GameObject;
        Conditions(plate, card, mirrored ? 112 : 12);
    }

    // A boss that a whole world fights has millions: there is room for what is left alone, and the bar has finer parts.
    private static RectTransform LongHealth(TargetPlate plate, EngineObject card)
    {
        var boss = Ui.Make<RectTransform>(card, "LongHealth");
        var line = Ui.Line(boss, 4, Align.MiddleRight).Place(Align.UpperRight, 0, 0, 184, 24);
        Ui.Icon(line, Sign.Guild, 20);
        Ui.Text(line, "", TextLook.Number, Align.MiddleRight).Grow().Shows(ParameterTypes.UNIT_HP);
        var marks = Ui.Make<TickMarks>(boss, "Marks").Place(Align.LowerRight, -3, 3, 178, 16);
        (marks.Parts, marks.Color, marks.RaycastTarget) = (40, Skin.Ink with { A = 0.45f }, false);
        plate.GoHpGaugeBoss = boss.GameObject;
        return boss;
    }

    /// <summary>What a unit suffers from or enjoys, above its plate.</summary>
    private static void Conditions(TargetPlate plate, EngineObject card, float x)
    {
        var row = Ui.Line(card, 4).Named("Conditions").Place(Align.UpperLeft, x, 32, 184, 28);
        var shown = plate.StatusEffects = row.GameObject.Add<StatusEffect>();
        var signs = ConditionSigns();
        shown.StatusSlot = [.. Enumerable.Range(0, 5).Select(_ => Slot())];

        GameObject Slot()
        {
            var slot = Ui.Image(row, Skin.Piece("Marks/plate_ink")).Named("Condition").Size(28, 28); // the map behind may be dark, too
            Ui.Image<ImageArray>(slot).Named("Sign").Place(Align.MiddleCenter, 0, 0, 19, 19).Images = signs;
            return slot.Hidden().GameObject;
        }
    }

    private static void Forecast(TargetPlate plate)
    {
        var forecast = Ui.Make<RectTransform>(plate, "Forecast").Place(Align.LowerLeft, Width + 8, 0, ForecastWidth, Height + 6);
        plate.AttackInfoPlate = forecast.GameObject;
        Ground.SetDark(forecast, true); // the chances stand on the panel of the damage, beside it in the tree
        (plate.DamageValue, plate.DamageOutPut) = Key("Damage", Skin.Yolk);
        (plate.HealValue, plate.HealOutPut) = Key("Healing", Color.FromRgb(0x6FDCA8));
        (plate.HitRate, plate.HitRateOutPut) = Rate("Hits", Sign.Target, Align.LowerLeft, 12);
        (plate.CriticalRate, plate.CriticalRateOutPut) = Rate("Critical", Sign.Burst, Align.LowerRight, -12);
        var ground = Ui.Panel(forecast, Plate.Dark, 0).Named("Ailment").Place(Align.UpperCenter, 0, 34, 200, 30);
        var ailment = Ui.Line(ground, 4, Align.MiddleCenter).Cover();
        plate.ImageCondIcon = Ui.Image<ImageArray>(ailment).Named("Sign").Size(22, 22);
        plate.ImageCondIcon.Images = ConditionSigns();
        plate.TextCondName = Ui.Text(ailment, "", TextLook.Strong);
        var chance = Ui.Line(ailment, 0);
        plate.TextCondPer = Ui.Text(chance, "", TextLook.Number);
        Ui.Text(chance, "%", TextLook.Strong);
        plate.GoCondHit = ground.Hidden().GameObject;

        (GameObject, GameObject) Key(string name, Color color)
        {
            var group = Ui.Panel(forecast, Plate.Dark).Named(name).Cover(); // an ailment alone needs no panel
            Ui.Text(group, name, TextLook.Strong, Align.MiddleCenter).Place(Align.UpperCenter, 0, -8, 160, 24);
            var number = Ui.Text(group, "", TextLook.KeyNumber, Align.MiddleCenter).Named("Number").Place(Align.UpperCenter, 0, -30, 180, 56);
            number.Color = color;
            return (group.GameObject, number.GameObject);
        }

        (GameObject, GameObject) Rate(string name, Sign sign, Align corner, float x)
        {
            var line = Ui.Line(forecast, 3, corner == Align.LowerLeft ? Align.MiddleLeft : Align.MiddleRight).Named(name).Place(corner, x, 8, 86, 28);
            Ui.Icon(line, sign, 20);
            var rate = Ui.Line(line, 0);
            var number = Ui.Text(rate, "", TextLook.Number);
            Ui.Text(rate, "%", TextLook.Number);
            return (line.GameObject, number.GameObject);
        }
    }

    private static void AddArrows(TargetPlate plate)
    {
        plate.PrevTargetArrow = Arrow(plate, "Previous", Sign.Back, EditKey.Left, 0);
        plate.NextTargetArrow = Arrow(plate, "Next", Sign.Next, EditKey.Right, 54);
    }

    private static GameObject Arrow(TargetPlate plate, string name, Sign sign, EditKey key, float x)
    {
        var arrow = Ui.Button(Inside(plate), "", icon: sign).Named(name).Place(Align.UpperLeft, x, 58, 48, 46);
        arrow.GameObject.Add<KeyPress>().Key = key;
        return arrow.Hidden().GameObject;
    }

    // The plates lie below the battle's node, which hears of it through this event.
    private static GameObject Flip(TargetPlate plate, int pin)
    {
        var button = Ui.Button(Inside(plate), "", icon: Sign.Swap).Named("Flip").Place(Align.UpperRight, 0, 58, 48, 46).Click($"BATTLE_FLIP_{pin}");
        return button.Hidden().GameObject;
    }
}
