/*
 * Builds the inspiration page of the artifact pane: a list of skill slots, and the overlays that
 * ask before a slot or skill is changed. Inspiration lays out the page and wires the rest.
 * Question makes one overlay that an output of the ArtifactWindow opens, and whose yes sends a
 * request; success returns to an input of the window, by default the refresh. Feeding builds the
 * longer way for teaching a skill: choose materials, confirm through Question, then a closing
 * overlay. What they share is the window, through its fields and pins.
 */
using static Content.Artifacts.ArtifactParts;
using static Content.Artifacts.GearParts;
using static Content.Kit.GrowthParts;
using static VIDA.ArtifactWindow;
using static VIDA.FlowNode_InspSkillRequest;

namespace Content.Artifacts;

// The slots for inspired skills, and the questions before each change of them.
internal static partial class ArtifactPane
{
    /// <summary>
    /// The position is added to the first shortage pin, so the order is fixed: 0 is gold, 1 the
    /// coin, 2 the paid coin. Question takes the first few, so a request that costs only gold
    /// passes 1.
    /// </summary>
    private static readonly string[] Shortages = ["sys.GOLD_NOT_ENOUGH", "sys.ARTI_INSP_NO_COIN", "sys.ARTI_INSP_NO_PAID_COIN"];

    private static void Inspiration(ArtifactWindow window, ColumnLayout page)
    {
        page.Spacing = 0;
        var row = Row(Ui.List(page, gap: 4), 56, 36);
        // One hidden row carries the buttons for every state of a slot. Small adds to the row at
        // once, so they stand in the order of the calls: Use, Teach, Forget, Open it.
        var slot = window.m_InspSkillListItem = row.GameObject.Add<InspSkillSlotRow>().Hidden();
        (slot.Row, row.Mark) = (row, Chosen(row));
        (slot.Equip, slot.Enhance) = (Small("Use", ButtonKind.Plain), Small("Teach", ButtonKind.Cobalt));
        (slot.Reset, slot.Unlock) = (Small("Forget", ButtonKind.Danger), Small("Open it", ButtonKind.Cobalt));
        window.m_InspSkillResetToggle = Ui.Toggle(page, "Unlearn a skill").Named("Unlearn");
        window.m_InspSkillResetToggle.Changed.Bind(window.OnInspSkillResetToggled);

        // These are the window's own shortage outputs; Question links those of each request
        // separately. For i = 2, PIN_OUT_INSP_COST_SHORT + 2 shows the message about the paid
        // coin.
        foreach (var (i, text) in Shortages.Index()) window.Pins().Link(PIN_OUT_INSP_COST_SHORT + i, window.Message(text));
        Feeding(window);
        Question<FlowNode_ReqInspSkillAddSlot>(window, "Another slot", "Open the slot", PIN_OUT_INSP_UNLOCK, Shortages.Length,
            ask => window.m_InspSkillSlotUnlockConfirmText = Ui.Text(ask, "", TextLook.Heading, Align.MiddleCenter).Grow(1, 1));
        // With 0 currencies, no shortage message is linked to this request.
        Question<FlowNode_ReqInspSkillEquip>(window, "Use this skill?", "Use it", PIN_OUT_INSP_EQUIP, 0, ask => window.m_InspSkillEquipConfirm = Ability(ask, 84));
        // The text is made between the two abilities, so the question reads from before to after.
        Question<FlowNode_ReqInspSkillReset>(window, "Forget", "Forget it", PIN_OUT_INSP_RESET, Shortages.Length, ask =>
        {
            (window.m_InspSkillResetTitle, window.m_InspSkillResetBefore) = (TitleOf(ask), Ability(ask, 76));
            window.m_InspSkillResetText = Ui.Text(ask, "", TextLook.Strong, Align.MiddleCenter).Grow(1, 1);
            window.m_InspSkillResetAfter = Ability(ask, 76);
        });

        VIDA_Button Small(string text, ButtonKind kind) => Ui.Button(row, text, kind, ButtonSize.Small);
    }

    private static void Feeding(ArtifactWindow window)
    {
        var pins = window.Pins();
        var (feed, shown) = Ui.Overlay(window, "Teach the skill", WindowSize.Large);
        var columns = Ui.Columns(feed, 11, 9);
        var list = Ui.List(columns[0], 4, CellSize, 10);
        window.m_InspSkillEnhanceListItem = Cell(list);
        // The text hangs in the view area rather than among the list's cells, so it covers the
        // visible part and takes up no cell.
        window.m_InspSkillEnhanceListNotItem = Ui.Text(list.ViewArea!, "sys.ARTI_INSP_NO_MATERIAL", TextLook.Secondary, Align.MiddleCenter).Cover().GameObject;
        Ui.Text(columns[1], "Now", TextLook.Strong);
        window.m_InspSkillEnhanceBeforePanel = Ability(columns[1], 84);
        Ui.Text(columns[1], "Afterwards", TextLook.Strong);
        window.m_InspSkillEnhanceAfterPanel = Ability(columns[1], 84);
        var footer = Ui.Footer(feed);
        Ui.Button(footer, "Clear").Named("Clear materials").Leads(pins, PIN_IN_INSP_CLEAR);
        Ui.Space(footer);
        window.m_InspSkillEnhanceCost = Price(Ui.Line(footer, 8));
        window.m_InspSkillEnhanceConfirmButton = Ui.Button(footer, "Teach", ButtonKind.Yolk, ButtonSize.Main).Named("Melt").Leads(pins, PIN_IN_INSP_CONFIRM).WhyNot("Choose who teaches it first.");
        // The overlay is enabled first, and only then does the window get its input to go on.
        pins.Link(PIN_OUT_INSP_ENHANCE, shown, "Enable").Link(pins, PIN_IN_INSP_ENHANCE);

        // Success goes to PIN_IN_INSP_SUCCESS instead of the refresh, because the closing overlay
        // comes first.
        var request = Question<FlowNode_ReqInspSkillLvUp>(window, "These will be gone", "Teach it", PIN_OUT_INSP_CONFIRM, 1,
            ask => window.m_InspSkillEnhanceConfirmListItem = Tile(Ui.List(ask, 6, new(84), 8), 84).Hidden(), PIN_IN_INSP_SUCCESS);
        var (success, cheering) = Ui.Overlay(window, "Well taught!", WindowSize.Medium);
        window.m_InspSkillEnhanceSuccessEffect = Ability(success, 84);
        Ui.Button(Ui.Footer(success), "sys.CMD_OK", ButtonKind.Yolk).Named("Taught").Size(width: 220).Leads(cheering, "Disable");
        // This is a second link from the same success output, beside the one made in Question: it
        // clears the chosen materials and then closes the overlay in which they were chosen.
        request.Link(PIN_OUT_SUCCESS, window.Node<FlowNode_SetInspSkillTargetData>(static n => n.setType = FlowNode_SetInspSkillTargetData.SetType.ClearMixArtifact)).Link("Done", shown, "Disable");
        // The refresh that Question would have linked comes by a detour here: the overlay opens,
        // PIN_IN_INSP_END follows, and PIN_OUT_INSP_END leads to PIN_IN_INSP_REFRESH.
        pins.Link(PIN_OUT_INSP_SUCCESS, cheering, "Enable").Link(pins, PIN_IN_INSP_END);
        pins.Link(PIN_OUT_INSP_END, pins, PIN_IN_INSP_REFRESH);
    }

    /// <param name="currencies">Of how many the request may find too little.</param>
    private static T Question<T>(ArtifactWindow window, string title, string yes, int asks, int currencies, Action<RectTransform> fill,
        int then = PIN_IN_INSP_REFRESH) where T : FlowNode_InspSkillRequest
    {
        var (question, shown) = Ui.Overlay(window, title, WindowSize.Medium);
        var request = window.Node<T>();
        fill(question);
        // The pin in the name tells the yes buttons of the questions apart. A press closes the
        // question without waiting for the answer, so a shortage message finds it already closed.
        Ui.Button(Ui.Footer(question), yes, ButtonKind.Yolk).Named($"Yes {asks}").Size(width: 220).Leads(shown, "Disable").Leads(request, PIN_IN_REQUEST);
        window.Pins().Link(asks, shown, "Enable");
        request.Link(PIN_OUT_SUCCESS, window.Pins(), then);
        // Take(1) links just the gold message, Take(0) none at all.
        foreach (var (i, text) in Shortages.Take(currencies).Index()) request.Link(PIN_OUT_COST_SHORT + i, window.Message(text));
        return request;
    }
}
