using Content.Units;
using static Content.Cards.CardParts;
using static VIDA.ConceptCardLevelUpWindow;
using Cost = VIDA.FlowNode_ConceptCardMixCheck;

namespace Content.Cards;

/// <summary>The window in which a card gets materials. It leaves by "Fed" or "Awakened" once the player has agreed.</summary>
internal static class CardGrowth
{
    [Tree("UI/ConceptCardLevelUpWindow")]
    public static GameObject Window()
    {
        var up = Ui.Dialog<ConceptCardLevelUpWindow>("CardGrowth", WindowSize.Large);
        Ui.Header(up, "Help this card grow", exit: "Closed");
        var tabs = Ui.Tabs(up, "Level", "Trust", "Awaken");
        (up.TabEnhanceToggle, up.TabTrustToggle, up.TabLimitToggle) = (tabs[0].Named("Level tab"), tabs[1].Named("Trust tab"), tabs[2].Named("Awaken tab"));
        Summary(up);
        var list = Ui.List(up, gap: 8).Size(height: 264); // the same on each tab, or the tabs would move
        (up.TrustEnhanceListItemTemplate, up.LimitUpItemTemplate) = (Material(list), Frame(list));
        up.ItemNoneText = Ui.Text(list.ViewArea!, "sys.CARD_NOTHING_HELPS", TextLook.Secondary, Align.MiddleCenter).Cover().GameObject;
        up.Event("CARDGROWTH_LOOK").Opens("Triggered", CardSheets.TappedPicture);

        var footer = Ui.Footer(up);
        Hear(Ui.Button(footer, "Clear"), PIN_INPUT_PUSH_CLEAR_BUTTON);
        Hear(up.MaxBtn = Ui.Button(footer, "Fill up", ButtonKind.Cobalt).WhyNot("Tick first what may be used."), PIN_INPUT_PUSH_MAX_BUTTON);
        up.FillHint = Ui.Text(footer, "", TextLook.Secondary).Grow();
        Hear(up.DecideBtn = Ui.Button(footer, "Use these", ButtonKind.Yolk, ButtonSize.Main).Size(width: 240).WhyNot("sys.CARD_NONE_CHOSEN"), PIN_INPUT_PUSH_ENHANCE_BUTTON);
        foreach (var (tab, pin) in tabs.Zip([PIN_INPUT_PUSH_ENHANCE_TOGGLE_BUTTON, PIN_INPUT_PUSH_TRUST_TOGGLE_BUTTON, PIN_INPUT_PUSH_LIMIT_TOGGLE_BUTTON])) Hear(tab, pin);

        var cost = up.Pins().Link(PIN_OUTPUT_PUSH_ENHANCE_BUTTON, up.Node<Cost>(), Cost.PIN_BULK);
        cost.Link(Cost.PIN_TOO_DEAR, up.Message("sys.CARD_TOO_DEAR"));
        var trust = cost.Link(Cost.PIN_FINE, up.Node<Cost>(), Cost.PIN_TRUST);
        var check = trust.Opens(Cost.PIN_FINE, CardQuestions.Materials, "Agreed");
        trust.Opens(Cost.PIN_TRUST_OVER, CardQuestions.TooMuchTrust, "Agreed").Link("Agreed", check, "Create");
        check.Link("Agreed", up.Exit("Fed"));
        up.Pins().Opens(PIN_OUTPUT_PUSH_LIMITUP_BUTTON, CardQuestions.Awakening, "Agreed").Link("Agreed", up.Exit("Awakened"));
        return up.GameObject;

        void Hear(Selectable button, int pin) => button.Heard(up, $"CARDGROWTH_{pin}").Link(up.Pins(), pin);
    }

    private static void Summary(ConceptCardLevelUpWindow up)
    {
        var head = Ui.Line(Ui.Panel(up, Plate.Dark, 10), 20);
        up.SelectedCardIcon = Tile<ConceptCardIcon>(head, 100);
        var (level, trust, limit) = (Ui.Line(head, 10).Grow(), Ui.Line(head, 10).Grow(), Ui.Line(head, 20).Grow());
        (up.MainLevelup, up.MainTrust, up.MainLimit) = (level.GameObject, trust.GameObject, limit.GameObject);
        (up.CurrentLevel, up.FinishedLevel, up.MaxLevel) = (Figure(level, "Level", TextLook.Title), Becomes(level), Ui.Text(level, "", TextLook.Number));
        (up.CardLvSlider, up.AddLevelGauge) = Gauges(level);
        (up.GetAllExp, up.NextExp) = (Figure(level, "Gains"), NextLevel(level));
        (up.TrustValueTxt, up.TrustPredictValueTxt) = (Figure(trust, "Trust", TextLook.Title), Becomes(trust));
        Ui.Text(trust, "For each full hundred:", TextLook.Secondary, Align.MiddleRight).Grow();
        up.TrustMasterReward = Present(trust, 60);
        up.mAwakeCountAfterIconsParent = Stars(limit, 52).GameObject;
        Ui.Text(limit, "Each awakening opens five levels and another present.", TextLook.Secondary).Grow();

        static Label Becomes(EngineObject line)
        {
            Ui.Icon(line, Sign.Next);
            return Ui.Text(line, "", TextLook.KeyNumber);
        }
    }

    private static ConceptCardLevelUpListItem Material(EngineObject list)
    {
        var row = Ui.Row<ConceptCardLevelUpListItem>(list, 86);
        row.CardIcon = Picture<ConceptCardIcon>(row, 68);
        Ui.Press(row.CardIcon).Named("Its picture").Click("CARDGROWTH_LOOK");
        var words = Ui.Stack(row, 0).Share();
        (row.CardIcon.mNameText, row.ConceptCardEnExp) = (Ui.Text(words, "", TextLook.Heading), Ui.Text(words, "", TextLook.Small));
        (row.CardNum, row.Slider, row.CheckUseMax) = (Figure(row, "×"), GrowthParts.Count(row, 346), Ui.Toggle(row, "sys.GROWTH_ALL").Named("Fill from it"));
        row.CheckUseMax.Transform.Parent!.Size(width: 92);
        return row.Hidden();
    }

    private static ConceptCardLimitUpListItem Frame(EngineObject list)
    {
        var item = GrowthParts.Row(list, 86, 68, isItem: true);
        var row = item.GameObject.Add<ConceptCardLimitUpListItem>();
        (row.ItemStatus, row.Slider) = (item, GrowthParts.Count(item, 360));
        return row.Hidden();
    }
}
