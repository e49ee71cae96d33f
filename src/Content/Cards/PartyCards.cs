using Content.Units;
using static VIDA.UnitSwitchLeaderSkillConfirm;

namespace Content.Cards;

/// <summary>The members' main cards on the party's screen, and the choice of the leader's skill.</summary>
internal static class PartyCards
{
    /// <summary>The cards lie over the members, in places of the same sizes.</summary>
    public static void AddTo(PartyWindow2 window, Vector2 large, Vector2 small)
    {
        var members = (RectTransform)window.MainMemberHolder!.Parent!;
        var all = Ui.Line(window, 14, Align.UpperLeft).Named("Cards").Over(window, shown: true)
            .Place(Align.UpperLeft, members.AnchoredPosition.X, members.AnchoredPosition.Y, members.SizeDelta.X, members.SizeDelta.Y);
        (window.MainMemberCardHolder, window.SubMemberCardHolder) = (Ui.Line(all, 14, Align.UpperLeft).Transform, Ui.Line(all, 14, Align.UpperLeft).Transform);

        var slot = window.CardSlotTemplate = Ui.Make<GenericSlot>(window, "CardSlot").Size(large.X, large.Y).Over(window);
        var shape = slot.GameObject.Add<PartySlotShape>();
        (shape.LargeSize, shape.SmallSize) = (large, small);
        var place = slot.GameObject.Add<ConceptCardSlot>();
        var icon = place.Icon = CardParts.Picture<ConceptCardIcon>(slot, 56).Named("Member’s card").Place(Align.MiddleCenter, 0, 0, 56, 56);
        shape.Shared = (RectTransform)icon.Transform;
        shape.LargePlace = Ui.Make<RectTransform>(slot, "InFront").Place(Align.UpperRight, -4, -226, 44, 44); // on the portrait's corner
        shape.SmallPlace = Ui.Make<RectTransform>(slot, "InReserve").Place(Align.UpperRight, -6, -86, 30, 30);
        place.EnableGroupEffect = Ui.Image(icon, Skin.Piece("portrait_chosen")).Cover().GameObject;
        var empty = Ui.Panel(icon, Plate.Inset, 0).Over(icon).Cover(8, 8, 8, 8);
        Ui.Icon(empty, Sign.Star).Cover(9, 9, 9, 9).Colored(Skin.Line);
        (place.SettableIcon, slot.SelectButton) = (empty.GameObject, Ui.Press(icon));

        window.ChangeLeaderSkillButton = OtherLead(window.LeaderSkill!, window, window.Own("PARTY_LEAD"), PartyWindow2.PIN_INPUT_FORCE_REFRESH_NOTEAM).Place(Align.UpperRight, -12, -12, 40, 36);
    }

    /// <summary>A button by which the leader leads with a card's skill, or with their own again. The screen then shows anew by an input.</summary>
    public static VIDA_Button OtherLead(EngineObject parent, Component screen, string news, int refresh)
    {
        var button = Ui.Button(parent, "", size: ButtonSize.Small, icon: Sign.Swap).Named("Other lead").WhyNot("This takes a fully grown card with a lead of its own.");
        button.Heard(screen, news).Opens("Triggered", Lead, "Agreed").Link("Agreed", screen.Node<FlowNode_ReqConceptLeaderSkillSet>())
            .Link(FlowNode_ReqConceptLeaderSkillSet.PIN_OUT_SWITCHED, screen.Pins(), refresh);
        return button;
    }

    [Tree("UI/SwitchLeaderSkill")]
    public static GameObject Lead()
    {
        var window = Ui.Dialog<UnitSwitchLeaderSkillConfirm>("LeaderSkill", WindowSize.Medium);
        Ui.Header(window, "How to lead", exit: "Closed");
        (window.UnitLeaderSkillObject, window.UnitLeaderSkillButton) = Choice();
        (window.CCLeaderSkillObject, window.CCLeaderSkillButton) = Choice();
        window.ButtonOK = Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220).Click(window.OnButtonClickOK);
        window.Node<FlowNode_Startup>().Link(window.Pins(), INIT).Link(OUTPUT_SWITCHED_LEADERSKILL, window.Exit("Agreed"));
        window.Pins().Link(OUTPUT_NOT_SWITCHED_LEADERSKILL, window.Exit("Closed"));
        return window.GameObject;

        (GrowthRow, Button) Choice()
        {
            var row = GrowthParts.Row(window, 90, 0);
            row.Mark = GrowthParts.Chosen(row);
            return (row, Ui.Button(row, "This one", ButtonKind.Cobalt).Click(window.OnSwitchLeaderSkill));
        }
    }
}
