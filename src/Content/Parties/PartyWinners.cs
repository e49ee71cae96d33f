using Content.Quests;

namespace Content.Parties;

/// <summary>A party that has won: who stood where, who led, what it used, and how well it did.</summary>
internal static class PartyWinners
{
    private const float Side = 112;
    private static readonly string[] Stars = ["On its own", "Nobody fell", "Every star won"];

    [Tree("UI/ClearedParty")]
    public static GameObject Window()
    {
        var window = Ui.Dialog<QuestClearedPartyViewer>("ClearedParty", WindowSize.Large);
        Ui.Header(window, "The winning party", exit: "Closed");
        var members = Ui.Line(window, 24, Align.MiddleCenter).Named("Members");
        var (front, reserve) = (Ui.Line(members, 10).Named("Main"), Ui.Line(members, 10).Named("Reserve"));
        (window.MainMemberHolder, window.SubMemberHolder) = (front.Transform, reserve.Transform);
        window.UnitSlotTemplate = window.NpcSlotTemplate = Place(front, Side);

        var sides = Ui.Columns(window, 1.2f, 1);
        (window.LeaderSkill, window.SupportSkill) = (Skill(sides[0], "Leader"), Skill(sides[0], "Friend"));
        Party.LeadSign(window.LeaderSkillBGImageArray = Ui.Icon<ImageArray>(window.LeaderSkill.Transform.Find("Line")!, Sign.Crown, 22));
        window.SupportSkill.GameObject.Add<GenericSlotFlags>().Flags = GenericSlotFlags.VisibleFlags.NonEmpty; // many come without one
        var bonus = Ui.Tag(sides[0], look: TagLook.Good);
        Ui.Word(bonus, "The friend’s card adds ×");
        (window.ConceptCardBonus, window.ConceptCardBonusRate) = (bonus.GameObject, Ui.Word(bonus));

        var card = Ui.Panel(sides[1], Plate.Inset, 14, 8);
        var power = Ui.Line(card);
        Ui.Text(power, "Total power", TextLook.Strong).Grow();
        window.TotalCombatPower = Ui.Text(power, "", TextLook.KeyNumber);
        Score(card, window);
        var rows = Stars.Select(star => Condition(card, star)).ToArray();
        (window.ConditionItems, window.ConditionStars) = ([.. rows.Select(static row => row.Row)], [.. rows.Select(static row => row.Star)]);
        var items = Ui.Line(card, 8);
        window.EmptyLabel = Ui.Text(items, "Used nothing from the bag.", TextLook.Secondary).GameObject;
        window.ItemSlots = [.. Enumerable.Range(0, 5).Select(_ =>
        {
            var slot = Ui.Slot(items, 58, empty: null);
            Things.Item(slot, 54).Place(Align.MiddleCenter, 0, 0, 54, 54);
            return slot;
        })];

        var share = Ui.Button(Ui.Footer(window), "Show it to others", ButtonKind.Yolk).Size(width: 280);
        window.EnableUploadObjects = [share.GameObject];
        var upload = share.Heard(window, "CLEAREDPARTY_SHARE").Link(window.Node<FlowNode_ReqBtlComRecordUpload>());
        upload.Link("Success", window.Message("sys.CLEARED_PARTY_SHARED")).Link("Done", window.Exit("Closed"));
        upload.Link(["Failed", 102, 103], window.Message("sys.CLEARED_PARTY_NOT_SHARED"));
        return window.GameObject;
    }

    /// <summary>For a party that is looked at from a ranking.</summary>
    private static void Score(EngineObject card, QuestClearedPartyViewer window)
    {
        var score = Ui.Stack(card, 4).GameObject.Add<RankingQuestUserParty>();
        var (main, sub) = (Ui.Line(score, 6), Ui.Line(score, 6));
        score.m_MainScoreText = Ui.Text(main, "", TextLook.Strong).Grow();
        (score.m_MainScoreValue, score.m_MainScoreValueSuffix) = (Ui.Text(main, "", TextLook.KeyNumber), Ui.Text(main, "", TextLook.Secondary));
        (score.m_SubScoreText, score.m_SubScoreValue) = (Ui.Text(sub, "", TextLook.Strong).Grow(), Ui.Text(sub, "", TextLook.KeyNumber));
        score.m_PartyWindow = window;
        window.Node<FlowNode_Startup>().Link(window.GameObject.PinsOf(score), RankingQuestUserParty.INPUT_REFRECTION_DATA);
    }

    /// <summary>A place of a party that is only looked at. Small ones show just who is there.</summary>
    public static GenericSlot Place(EngineObject line, float side)
    {
        var slot = Ui.Slot(line, side, empty: null);
        UnitParts.Face(slot, side - 8).Place(Align.MiddleCenter, 0, 0, side - 8, side - 8);
        if (side < Side)
        {
            slot.GameObject.Add<GenericSlotFlags>().Flags = GenericSlotFlags.VisibleFlags.NonEmpty;
            return slot.Hidden();
        }
        var signs = slot.GameObject.Add<UnitSlot>();
        (signs.Label_Leader, signs.Label_Support) = (Ui.Tag(slot, Align.UpperCenter, 0, 12, "Leader").GameObject, Ui.Tag(slot, Align.UpperCenter, 0, 12, "Friend").GameObject);
        return slot.Hidden();
    }

    private static GenericSlot Skill(EngineObject side, string who)
    {
        var card = Ui.Panel(side, Plate.Inset, 14, 4);
        var (slot, text) = (card.GameObject.Add<GenericSlot>(), card.GameObject.Add<SkillText>());
        var line = Ui.Line(card);
        Ui.Text(line, who, TextLook.Secondary);
        text.Name = Ui.Text(line, "", TextLook.Heading);
        text.About = Ui.Text(card, "", TextLook.Body);
        return slot;
    }

    private static (GameObject Row, GameObject Star) Condition(EngineObject card, string text)
    {
        var line = Ui.Line(card, 8);
        var star = Ui.Icon(Ui.Icon(line, Emblem.Star_Empty, 26), Emblem.Star, 26).Cover();
        Ui.Text(line, text);
        return (line.GameObject, star.GameObject);
    }
}
