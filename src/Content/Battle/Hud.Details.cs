namespace Content.Battle;

// All about the unit in focus: its values, what it withstands, and what holds for it now.
internal static partial class Hud
{
    private const string OpenDetails = "BATTLE_DETAILS";

    private static readonly Sign[] StatusSigns =
    [
        Sign.Heart, Sign.Spark, Sign.Sword, Sign.Shield, Sign.Fire, Sign.Book, Sign.Target, Sign.Speed, Sign.Burst, Sign.Star, Sign.Party, Sign.Boot, Sign.Steps,
    ];

    [Tree("UI/Battle/UnitDetails")]
    private static GameObject Details()
    {
        var window = Ui.Dialog<BattleUnitDetail>("UnitDetails", WindowSize.Large);
        Ui.Header(window, "", exit: "Closed").Shows(ParameterTypes.UNIT_NAME);
        window.Hearing("BATTLE_UNIT_DETAIL_CLOSE").Link(window.Exit("Closed")); // somebody else in the room acts
        var columns = Ui.Columns(window, 1, 1, 1.1f);
        StatusRows(window, columns[0]);
        Resistances(window, columns[1]);
        Tags(window, columns[1]);
        LeaderSkills(window, columns[1]);
        States(window, columns[2]);
        return window.GameObject;
    }

    private static void StatusRows(BattleUnitDetail window, ColumnLayout column)
    {
        var list = Ui.List(column, gap: 2).Named("Status");
        window.GoStatusParent = list.Content!.GameObject;
        (window.StatusBaseHpItem, window.StatusBaseItem) = (Row(), Row());

        BattleUnitDetailStatus Row()
        {
            var row = Ui.Line(list, 8).Named("Value").Size(height: 34).GameObject.Add<BattleUnitDetailStatus>();
            var sign = Ui.Image<ImageArray>(row).Named("Icon").Size(22, 22);
            (sign.Images, sign.Color) = ([.. StatusSigns.Select(Skin.Of)], Skin.Cobalt);
            row.StatusName = Ui.Text(row, "", TextLook.Strong).Named("Name").Grow();
            row.UpDownValue = Ui.Text(row, "", TextLook.Secondary).Named("Change");
            row.StatusValue = Ui.Text(row, "", TextLook.Number).Named("Plain");
            row.StatusValueUp = Coloured("Raised", Skin.Copper);
            row.StatusValueDown = Coloured("Lowered", Skin.Iron);
            return row;

            Label Coloured(string name, Color color)
            {
                var number = Ui.Text(row, "", TextLook.Number).Named(name);
                number.Color = color;
                return number;
            }
        }
    }

    // What some skills hurt more than others.
    private static void Tags(BattleUnitDetail window, ColumnLayout column)
    {
        var line = Ui.Line(column, 8).Named("Tags");
        window.GoTagParent = line.GameObject;
        (window.TagBaseItem, window.TagBaseWideItem) = (Tag("Short"), Tag("Long"));

        BattleUnitDetailTag Tag(string name)
        {
            var tag = Ui.Tag(line, "…").Named(name).GameObject.Add<BattleUnitDetailTag>();
            tag.TextValue = tag.InChildren<Label>();
            return tag.Hidden();
        }
    }

    private static void Resistances(BattleUnitDetail window, ColumnLayout column)
    {
        Ui.Text(column, "Against the elements", TextLook.Heading);
        var line = Ui.Line(column, 6).Named("Elements").Size(height: 60);
        window.GoElementParent = line.GameObject;
        var item = window.ElementBaseItem = Ui.Make<RectTransform>(line, "Element").Size(50, 56).GameObject.Add<BattleUnitDetailElement>();
        var element = item.ImageElement = Ui.Image<ImageArray>(item).Named("Sign").Place(Align.UpperLeft, 0, 0, 42, 42);
        element.Images = Skin.Elements;
        var change = item.ImageFluct = Ui.Image<ImageArray>(item).Named("Change").Place(Align.LowerRight, 0, 0, 24, 24);
        var (weak, strong) = (Skin.Of(Sign.Burst), Skin.Of(Sign.Shield));
        (change.Images, change.Color) = ([strong, weak, weak, weak, strong, strong, strong], Skin.Ink);
    }

    private static void LeaderSkills(BattleUnitDetail window, ColumnLayout column)
    {
        Ui.Text(column, "Led by", TextLook.Heading);
        window.NoLeaderSkill = Ui.Text(column, "Nobody in particular.", TextLook.Secondary).GameObject;
        window.GoLeaderSkill = Skill("Leader");
        window.GoLeader2Skill = Skill("SecondLeader");
        window.GoFriendSkill = Skill("Friend");
        var card = Ui.Tag(column, look: TagLook.Good);
        Ui.Word(card, "The friend’s card adds ×");
        (window.ConceptCardLSObj, window.ConceptCardLSCoef) = (card.GameObject, Ui.Text<BitmapText>(card, "", TextLook.Strong));
        Ui.Space(column);

        GameObject Skill(string name)
        {
            var skill = Ui.Stack(column).Named(name);
            Ui.Text(skill, "", TextLook.Strong).Shows(ParameterTypes.SKILL_NAME);
            Values.SkillEffect(skill);
            return skill.GameObject;
        }
    }

    private static void States(BattleUnitDetail window, ColumnLayout column)
    {
        Ui.Text(column, "Right now", TextLook.Heading);
        window.NoConds = Ui.Text(column, "Nothing ails or shields them.", TextLook.Secondary).GameObject;
        var list = Ui.List(column, gap: 4).Named("States");
        window.GoCondParent = list.Content!.GameObject;
        var state = window.CondBaseItem = Ui.Row<BattleUnitDetailCond>(list, 52);
        var sign = state.ImageCond = Ui.Image<ImageArray>(state).Named("Icon").Size(28, 28);
        (sign.Images, sign.Color) = (ConditionSigns(), Skin.Ink);
        var tip = state.GameObject.Add<CondDescTooltip>();
        (tip.ImageCond, tip.PrefabTooltip, tip.DispType) = (sign, Ref.To<Tooltip>(WeatherTipPath), CondDescTooltip.eDispType.LEFT);
        tip.PosLeftOffset = 190; // from the middle of the row to beyond its edge
        state.TextValue = Ui.Text(state, "", TextLook.Strong).Grow();

        Ui.Text(column, "Good and bad at", TextLook.Heading);
        window.NoAtkDetails = Ui.Text(column, "Nothing out of the ordinary.", TextLook.Secondary).GameObject;
        var talents = Ui.List(column, gap: 4).Named("Talents");
        window.GoAtkDetailParent = talents.Content!.GameObject;
        var talent = window.AtkDetailBaseItem = Ui.Row<BattleUnitDetailAtkDetail>(talents, 44);
        talent.TextValue = Ui.Text(talent, "").Grow();
    }
}
