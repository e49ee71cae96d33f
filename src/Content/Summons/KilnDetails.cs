namespace Content.Summons;

/// <summary>One result from near by.</summary>
internal static class KilnDetails
{
    public const string BackEvent = "GACHARESULT_BACK";

    public static GachaResultUnitDetail Unit(EngineObject parent)
    {
        var page = Ui.Clear(parent, "Unit");
        var detail = page.GameObject.Add<GachaResultUnitDetail>();
        detail.UnitInfo = page.GameObject;
        Kiln.Picture(page, "glow", -370, 0, 800, 800).Color = Color.White with { A = 0.4f };
        Ui.Picture(page).Id(detail.BGUnitImageID).Place(Align.LowerCenter, -370, 0, 700, 700).Color = Color.White with { A = 0.2f };
        Kiln.Picture(page, "shadow", -370, -236, 320, 60);
        Ui.Preview(page, detail.PreviewParentID).Place(Align.MiddleCenter, -370, 0, 700, 700);

        var plate = Ui.Panel(page, Plate.Window, 26, 10).Place(Align.UpperRight, -24, -28, 700, 600);
        var tile = plate.GameObject.Add<UnitIcon>();
        var head = Ui.Line(plate);
        Ui.Space(head).Size(26, 10);
        (tile.Element, tile.Name) = (UnitParts.Element(plate, 64), Ui.Text(head, "", TextLook.Title));
        tile.Rarity = Kiln.Pips(head, 24);
        Ui.Space(head).Size(height: 10).Grow();
        Ui.Text(head, "sys.KILN_LEVEL", TextLook.Secondary);
        detail.UnitLv = Ui.Text(head, "", TextLook.Name);
        Ui.Text(head, "/", TextLook.Secondary);
        detail.UnitLvMax = Ui.Text(head, "", TextLook.Number);
        Ui.Value(plate, ParameterTypes.UNIT_PROFILETEXT, TextLook.Secondary);
        Statuses(detail, plate);

        var jobs = Ui.Line(plate);
        detail.JobInfo = jobs.GameObject;
        detail.JobData01 = Job(jobs);
        detail.JobData02 = Job(jobs);
        detail.JobData03 = Job(jobs);
        var leader = Ui.Line(plate);
        Ui.Icon(leader, Sign.Crown);
        (detail.LeaderSkillInfo, detail.LeaderSkillName) = (leader.GameObject, Ui.Text(leader, "", TextLook.Heading));
        Ui.Value(leader, ParameterTypes.UNIT_LEADERSKILLDESC, TextLook.Secondary).Grow();
        var ability = Ui.Row<Image>(Ui.List(plate, 2, new(306, 46), 6), 46);
        Ui.Image<ImageArray>(ability).Named("icon").Size(22, 22).Images = [Skin.Of(Sign.Sword), Skin.Of(Sign.Spark), Skin.Of(Sign.Shield)];
        ability.InChildren<ImageArray>()!.Color = Skin.Cobalt;
        Ui.Value(ability, ParameterTypes.ABILITY_NAME, TextLook.Strong).Grow();
        Ui.Icon(ability, Sign.Lock, 18).Named("locked").Color = Skin.Slate;
        detail.AbilityTemplate = ability.Hidden().GameObject;
        Ui.Button(page, "sys.KILN_WELCOME", ButtonKind.Yolk, ButtonSize.Main).Place(Align.LowerRight, -24, 24, 320, 74).Click(BackEvent).GoesBack();
        return detail;
    }

    [Tree("UI/GachaItemDetail")]
    public static GameObject Item()
    {
        var window = Panel<GachaResultItemDetail>("GachaItemDetail", out var words);
        var owned = Ui.Line(words, 6);
        Ui.Text(owned, "sys.KILN_YOU_HAVE", TextLook.Secondary);
        Ui.Text(owned, "0", TextLook.Number).Shows(ParameterTypes.ITEM_AMOUNT);
        words.GameObject.Add<GachaResultPieceDetail>().PieceInfo = Ui.Text(words, "", TextLook.Secondary);
        return window.GameObject;
    }

    [Tree("UI/GachaArtifactDetail")]
    public static GameObject Artifact() => Panel<GachaResultArtifactDetail>("GachaArtifactDetail", out _).GameObject;

    [Tree("UI/GachaCardDetail")]
    public static GameObject Card()
    {
        var window = Panel<GachaResultConceptCardDetail>("GachaCardDetail", out var words);
        window.UnitButton = Ui.Button(words, "sys.KILN_CARD_UNIT", ButtonKind.Cobalt, ButtonSize.Small, Sign.Unit).Click(GachaResultConceptCardDetail.UnitEvent);
        window.Event("CONCEPT_CARD_DETAIL_BTN_CLOSE").Link(window.Exit("Closed"));
        return window.GameObject;
    }

    private static T Panel<T>(string name, out ColumnLayout words) where T : GachaResultDetail
    {
        var window = Ui.Dialog<T>(name, WindowSize.Medium);
        var line = Ui.Line(window, 26).Grow(1, 1);
        var view = Kiln.Face(line, 190);
        words = Ui.Stack(line, 8);
        view.Name = Ui.Text(words, "", TextLook.Title);
        view.Pips = Kiln.Pips(words, 24, Align.MiddleLeft);
        view.About = Ui.Text(words);
        window.CloseBtn = Ui.Button(Ui.Footer(window), "sys.KILN_CLOSE").Size(width: 220).GoesBack();
        window.Pins().Link(GachaResultDetail.OUT_CLOSE_DETAIL, window.Exit("Closed"));
        return window;
    }

    private static void Statuses(GachaResultUnitDetail detail, Image plate)
    {
        var columns = Ui.Line(Ui.Panel(plate, Plate.Inset, 14), 28, Align.UpperLeft); // one of them is longer
        ColumnLayout a = Column(), b = Column(), c = Column();
        detail.Status_HP = Row(a, "HP");
        detail.Status_Atk = Row(a, "ATK");
        detail.Status_Def = Row(a, "DEF");
        detail.Status_Mag = Row(a, "MAG");
        detail.Status_Mnd = Row(b, "MND");
        detail.Status_Dex = Row(b, "DEX");
        detail.Status_Speed = Row(b, "SPD");
        detail.Status_Cri = Row(b, "CRI");
        detail.Status_Rec = Row(a, "REC");
        detail.Status_Luck = Row(c, "LUK");
        detail.Status_Renkei = Row(c, "TEAM");
        detail.Status_Move = Row(c, "MOVE");
        detail.Status_Jump = Row(c, "JUMP");

        ColumnLayout Column() => Ui.Stack(columns, 4).Size(width: 188);

        static Label Row(ColumnLayout column, string status)
        {
            var line = Ui.Line(column);
            Ui.Text(line, "sys.KILN_STATUS_" + status, TextLook.Secondary).Grow();
            return Ui.Text(line, "", TextLook.Number);
        }
    }

    private static GameObject Job(RowLayout jobs)
    {
        var row = Ui.Row<Image>(jobs, 62);
        Ui.Icon(row, ParameterTypes.JOB_JOBICON, 44);
        Ui.Value(row, ParameterTypes.JOB_NAME, TextLook.Strong);
        return row.GameObject;
    }
}
