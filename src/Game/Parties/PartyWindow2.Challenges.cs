using Jx;

namespace VIDA;

// Quests that can be played so often a day, and what another try costs.
public partial class PartyWindow2
{
    protected bool CheckStoryExChallengeCount()
    {
        var count = Player.StoryExChallengeCount;
        if (!count.IsRestChallengeCount_Zero()) return true;
        if (count.RestResetCount < 1) Refuse(LocalizedText.Get("sys.QUEST_CHALLENGE_NO_RESET"));
        else Fire(PIN_OUTPUT_STORYEX_TOTAL_RESET);
        return false;
    }

    protected void ResetChallengeCountIfNeeded(Action<bool> callback)
    {
        var quest = mCurrentQuest!;
        if (quest.CheckEnableChallange())
        {
            callback(false);
            return;
        }
        if (!quest.CheckEnableReset())
        {
            Refuse(LocalizedText.Get(quest.dayReset < 1 ? "sys.QUEST_SPAN_CHALLENGE_NO_RESET" : "sys.QUEST_CHALLENGE_NO_RESET"));
            return;
        }
        if (!string.IsNullOrEmpty(quest.ResetCost) && Master.FindResetCost(quest.ResetCost) is { } cost && (cost.IsEnableCoinCost() || cost.IsEnableItemCost()))
        {
            Fire(PIN_OUTPUT_STORYEX_RESET);
            return;
        }
        if (PriceOfReset(quest) is not var (item, price)) return;
        if (Player.FindItemDataByItemParam(item) is { Num: > 0 } stack && stack.Num >= price) AskForReset(stack, price, callback);
        else UIUtility.SystemMessage(LocalizedText.Get("sys.QUEST_CHALLENGE_RESET_ITEM_NOT_ENOUGH", item.name), null);
    }

    protected void Refresh_ResetChallengeCount()
    {
        Refresh_StoryExChallengeCount();
        ToggleRaidInfo();
        UpdateCurrentForwardButton();
        RefreshAutoRepeatQuestButton();
        GlobalEvent.Invoke("REFRESH_COIN_STATUS", this);
    }

    protected void Refresh_StoryExChallengeCount()
    {
        if (!StoryExChallengeCount) return;
        StoryExChallengeCount!.SetActive(mCurrentQuest?.IsStoryExtra == true);
        GameParameter.UpdateAll(StoryExChallengeCount);
    }

    private static (ItemParam Item, int Price)? PriceOfReset(QuestParam quest)
    {
        string? wrong = null;
        var item = string.IsNullOrEmpty(quest.ResetItem) ? null : Master.GetItemParam(quest.ResetItem, false);
        int[]? prices = Master.FixParam.QuestResetCost;
        if (string.IsNullOrEmpty(quest.ResetItem)) wrong = $"クエスト[{quest.iname}] の挑戦回復アイテムの指定が見つかりません。";
        else if (item == null) wrong = $"iname:{quest.ResetItem}のItemParamがありません.";
        else if (quest.dailyReset < 0) wrong = $"クエスト[{quest.iname}] の挑戦回数の現在のリセット回数が異常な値です：{quest.dailyReset}";
        else if (prices is not { Length: > 0 }) wrong = "FixParamのQuestResetCostが空です。";
        if (wrong == null) return (item!, prices![Math.Min(quest.dailyReset, prices.Length - 1)]);
        DebugUtility.LogError(wrong);
        return null;
    }

    private void AskForReset(ItemData stack, int price, Action<bool> callback)
    {
        var quest = mCurrentQuest!;
        if (AssetManager.Load<GameObject>(CHALLENGE_COUNT_RESET_CONFIRM) is not { } template) return;
        var window = Objects.Copy(template, Transform);
        var tries = new Promise(() => quest.CheckEnableChallange());
        tries.Give();
        window.Get<ChallengeCountResetConfirmWindow>()?.Setup(stack, price, quest.dailyReset, quest.ResetMax, () =>
        {
            if (tries.Holds(Refresh_ResetChallengeCount)) Network.RequestAPI(new ReqBtlComReset(quest.iname, eResetCostType.Item, www => OnResetChallenge(www, callback)));
        }, null);
    }

    private void OnResetChallenge(WWWResult www, Action<bool> callback)
    {
        var taken = Answer.Take<JSON_ReqBtlComResetResponse>(www, static body =>
        {
            if (body.player != null) Hub.Deserialize(body.player);
            if (body.items != null) Hub.Deserialize(body.items);
            if (!Hub.Deserialize(body.quests)) throw new InvalidJSONException();
        });
        if (taken is null) return;
        Refresh_ResetChallengeCount();
        if (AssetManager.Load<GameObject>(CHALLENGE_COUNT_RESET_COMPLETE) is not { } template) return;
        var window = Objects.Copy(template, Transform);
        window.Get<ChallengeCountResetCompleteWindow>()?.Setup(mCurrentQuest!.dailyReset, mCurrentQuest.ResetMax, () => callback(true));
    }

    public class JSON_ReqBtlComResetResponse
    {
        public Json_PlayerData? player;
        public JSON_QuestProgress[]? quests;
        public Json_Item[]? items;
    }
}
