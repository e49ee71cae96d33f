using static VIDA.StoryExChallengeCountResetRoot;

namespace Content.Parties;

/// <summary>More tries at a quest whose tries are used up: what they cost, and what the party's screen does then.</summary>
internal static class PartyTries
{
    public static void AddTo(PartyWindow2 window)
    {
        Offer<StoryExChallengeCountResetRoot, FlowNode_ReqStoryExChallengeCountReset>(window, PartyWindow2.PIN_OUTPUT_STORYEX_RESET, QuestForItems, QuestForGems);
        Offer<StoryExTotalChallengeCountResetRoot, FlowNode_ReqStoryExTotalChallengeCountReset>(
            window, PartyWindow2.PIN_OUTPUT_STORYEX_TOTAL_RESET, TotalForItems, TotalForGems);
    }

    private static void Offer<TChoice, TRequest>(PartyWindow2 window, int asked, Func<GameObject> items, Func<GameObject> gems)
        where TChoice : StoryExChallengeCountResetRoot where TRequest : FlowNode_CountReset
    {
        var choice = window.Pins().Link(asked, window.GameObject.Add<TChoice>().Pins(), PIN_INPUT_START);
        choice.Link(PIN_OUTPUT_ERROR, window.Message("sys.QUEST_CHALLENGE_NO_RESET"));
        Pay(PIN_OUTPUT_RESET_ITEM, items, eResetCostType.Item);
        Pay(PIN_OUTPUT_RESET_COIN, gems, eResetCostType.Coin);

        void Pay(PinRef output, Func<GameObject> question, eResetCostType way)
        {
            var request = choice.Opens(output, question, "Agreed").Link("Agreed", window.Node<TRequest>(n => n.mCostType = way));
            request.Link(FlowNode_CountReset.PIN_OUTPUT_END, window.Pins(), PartyWindow2.PIN_INPUT_CHALLENGE_RESET);
            request.Link(FlowNode_CountReset.PIN_OUTPUT_ERR_NOT_ENOUGH_COIN, window.Message("sys.QUEST_CHALLENGE_GEMS_SHORT"));
        }
    }

    [Tree("UI/Tries/QuestForItems")]
    private static GameObject QuestForItems() => Question<StoryExChallengeCountResetConfirm>("QuestForItems", eResetCostType.Item);

    [Tree("UI/Tries/QuestForGems")]
    private static GameObject QuestForGems() => Question<StoryExChallengeCountResetConfirm>("QuestForGems", eResetCostType.Coin);

    [Tree("UI/Tries/TotalForItems")]
    private static GameObject TotalForItems() => Question<StoryExTotalChallengeCountResetConfirm>("TotalForItems", eResetCostType.Item);

    [Tree("UI/Tries/TotalForGems")]
    private static GameObject TotalForGems() => Question<StoryExTotalChallengeCountResetConfirm>("TotalForGems", eResetCostType.Coin);

    private static GameObject Question<T>(string name, eResetCostType way) where T : StoryExChallengeCountResetConfirm
    {
        var window = Ui.Question<T>(name, "More attempts", "Go on", "Not now");
        window.mCostType = way;
        window.mConfirmText = Ui.Text(window, "", TextLook.Body, Align.MiddleCenter);
        if (way == eResetCostType.Item)
        {
            var price = Ui.Line(window, align: Align.MiddleCenter);
            window.mItemIcon = Ui.Icon(price, ParameterTypes.ITEM_ICON).GameObject;
            window.mBeforeNum = Ui.Text(price, "", TextLook.Number);
            Ui.Icon(price, Sign.Next, 18);
            window.mAfterNum = Ui.Text(price, "", TextLook.Number);
        }
        var rest = Ui.Line(window, align: Align.MiddleCenter);
        Ui.Text(rest, "Left to buy today", TextLook.Secondary);
        window.mRestResetCount = Ui.Text(rest, "", TextLook.Number);
        window.Node<FlowNode_Startup>().Link(window.Pins(), StoryExChallengeCountResetConfirm.PIN_INPUT_INIT_START);
        return window.GameObject;
    }

    /// <summary>For quests that name an item of their own.</summary>
    [Tree("UI/ChallengeCountResetConfirm")]
    private static GameObject Confirm()
    {
        var window = Ui.Dialog<ChallengeCountResetConfirmWindow>("MoreTries");
        Ui.Header(window, "More attempts");
        window.ResetMessageText = Ui.Text(window, "", TextLook.Body, Align.MiddleCenter);
        var price = Ui.Line(window, align: Align.MiddleCenter);
        window.ResetCostItem = Ui.Icon(price, ParameterTypes.ITEM_ICON).GameObject;
        window.ResetCostNum = Ui.Text(price, "", TextLook.Number);
        Ui.Icon(price, Sign.Next, 18);
        window.ResetCostConsume = Ui.Text(price, "", TextLook.Number);
        (window.ResetCountCurrent, window.ResetCountLimit) = Bought(window);
        var (foot, closer) = (Ui.Footer(window), window.GameObject.Add<WindowCloser>());
        window.CancelButton = Ui.Button(foot, "Not now").Size(width: 200).GoesBack().Click(closer.Close);
        window.DecideButton = Ui.Button(foot, "Go on", ButtonKind.Yolk).Size(width: 220).Click(closer.Close);
        return window.GameObject;
    }

    [Tree("UI/ChallengeCountResetComplete")]
    private static GameObject Complete()
    {
        var window = Ui.Dialog<ChallengeCountResetCompleteWindow>("TriesAdded");
        Ui.Header(window, "More attempts");
        Ui.Text(window, "The quest can be played again.", TextLook.Body, Align.MiddleCenter);
        (window.ChallengeCountResetNum, window.ChallengeCountResetMax) = Bought(window);
        window.DecideButton = Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220).GoesBack().Click(window.GameObject.Add<WindowCloser>().Close);
        return window.GameObject;
    }

    private static (Label Done, Label Most) Bought(Component window)
    {
        var line = Ui.Line(window, 6, Align.MiddleCenter);
        Ui.Text(line, "Bought today", TextLook.Secondary);
        var done = Ui.Text(line, "", TextLook.Number);
        Ui.Text(line, "/", TextLook.Secondary);
        return (done, Ui.Text(line, "", TextLook.Number));
    }
}
