using System.Globalization;

namespace VIDA;

/// <summary>The ranks of the season, each with its free reward and the one that needs the pass.</summary>
[Pin(PIN_INIT, "Initialize", PinTypes.Input, 0)]
[Pin(PIN_CLAIM, "Claim", PinTypes.Input, 1)]
[Pin(PIN_CHECKVIP, "Check VIP", PinTypes.Input, 2)]
[Pin(PIN_CHECKDATA, "Check Data", PinTypes.Input, 3)]
[Pin(PIN_CLAIM_ALL, "Claim all", PinTypes.Input, 4)]
[Pin(PIN_SINGLE_REWARD_DETAIL, "Single Reward", PinTypes.Output, 100)]
[Pin(PIN_SET_REWARD_DETAIL, "Set Reward", PinTypes.Output, 101)]
[Pin(PIN_REFRESH_DATA, "Refresh Data", PinTypes.Output, 102)]
[Pin(PIN_NEXT_TASK, "Next task", PinTypes.Output, 103)]
[Pin(PIN_NEXT_SEASON, "Ranks may have changed", PinTypes.Output, 104)]
[Pin(PIN_NEXT_RANK, "Next rank", PinTypes.Output, 105)]
[Pin(PIN_POSTED, "All ranks posted", PinTypes.Output, 106)]
public class SeasonPassBoard : Screen
{
    public const int PIN_INIT = 0, PIN_CLAIM = 1, PIN_CHECKVIP = 2, PIN_CHECKDATA = 3, PIN_CLAIM_ALL = 4;
    public const int PIN_SINGLE_REWARD_DETAIL = 100, PIN_SET_REWARD_DETAIL = 101, PIN_REFRESH_DATA = 102;
    public const int PIN_NEXT_TASK = 103, PIN_NEXT_SEASON = 104, PIN_NEXT_RANK = 105, PIN_POSTED = 106;

    public SeasonPassRankItem? rankObjectTemplate;
    public GameObject? rankListParentObject;

    /// <summary>Shown until the player has the pass.</summary>
    public GameObject? premiumBlock;
    public Label? playerRankTxt, seasonNameTxt;

    /// <summary>How far the next rank is; gone once there is none.</summary>
    public GameObject? toNextRank;
    public GameObject? seasonPassPurchaseObject, milestoneBadge;

    public VIDA_Button? CollectAll;

    private readonly List<SeasonPassRankItem> rankItems = [];
    private readonly Promise chosenIn = new(static () => Season?.SeasonID);
    private bool hasPosted;

    private static SeasonPassData? Season => GameManager.Instance.Player.SeasonPassData;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INIT: Initialize(); break;
            case PIN_CLAIM:
                rankItems.ElementAtOrDefault(GlobalVars.SelectedRankItem)?.OnClaim(GlobalVars.SelectedRankVIP);
                ShowWhetherAnyIsDue();
                break;
            case PIN_CLAIM_ALL: ClaimNext(); break;
            case PIN_CHECKVIP when Season is { } season: SetVIP(season.IsVIP); break;
            case PIN_CHECKDATA when Season is { IsDirty: true }: Fire(PIN_REFRESH_DATA); break;
        }
    }

    public void SetVIP(bool isVIP)
    {
        GameUtility.SetGameObjectActive(premiumBlock, !isVIP);
        if (seasonPassPurchaseObject.OrNull() is not { } purchase) return;
        GameUtility.SetButtonIntaractable(purchase.InChildren<Button>(), !isVIP);
        GameUtility.SetText(purchase.InChildren<Label>(), LocalizedText.Get(isVIP ? "sys.SEASONPASS_PASSPURCHASED" : "sys.SEASONPASS_PURCHASEPASS"));
    }

    /// <summary>False if the chosen reward was another season's, which the player is told.</summary>
    public bool KeepsPromise() => chosenIn.Holds();

    public void OnRewardDetail(SeasonPassRankItem row, bool isVIP)
    {
        int rank = rankItems.IndexOf(row);
        if (Season?.RankRewards.ElementAtOrDefault(rank)?.RewardOf(isVIP) is not { HasReward: true } reward) return;
        (GlobalVars.SelectedRankItem, GlobalVars.SelectedRankVIP) = (rank, isVIP);
        chosenIn.Give();
        Fire(reward.IsSet || reward.IsArtifact ? PIN_SET_REWARD_DETAIL : PIN_SINGLE_REWARD_DETAIL);
    }

    /// <summary>One thing at a time, as the server takes them. Tasks come first: their points may bring another rank, and behind them others may be done.</summary>
    private void ClaimNext()
    {
        if (Season is not { } season) return;
        var task = GameManager.Instance.mSeasonPassMilestoneList.FirstOrDefault(task => task.IsComplete && !task.IsLocked() && (!task.IsPremium || season.IsVIP));
        if (task is not null)
        {
            GlobalVars.SelectedMilestone.Set(task.iname);
            Fire(PIN_NEXT_TASK);
        }
        else if (season.IsDirty) Fire(PIN_NEXT_SEASON);
        else if (season.DueRewards.Any())
        {
            (GlobalVars.SelectedRankItem, GlobalVars.SelectedRankVIP) = season.DueRewards.First();
            chosenIn.Give();
            hasPosted = true;
            Fire(PIN_NEXT_RANK);
        }
        else
        {
            Fire(PIN_REFRESH_DATA);
            if (hasPosted) Fire(PIN_POSTED);
        }
    }

    private void ShowWhetherAnyIsDue()
    {
        if (CollectAll.OrNull() is { Interactable: true } button) button.Get<WhyNot>()?.QuietUntil = Clock.UnscaledNow + 0.5f;
        GameUtility.SetButtonIntaractable(CollectAll, Season is { } season && (season.HasUnclaimedMilestones || season.DueRewards.Any()));
    }

    private void Initialize()
    {
        if (!rankObjectTemplate) DebugUtility.LogError("No rank template");
        if (!rankObjectTemplate || Season is not { } season) return;
        hasPosted = false;
        while (rankItems.Count < season.RankRewards.Count) rankItems.Add(Objects.Copy(rankObjectTemplate!, rankListParentObject!.Transform));
        foreach (var (i, row) in rankItems.Index())
        {
            row.GameObject.SetActive(i < season.RankRewards.Count);
            row.onDetail = OnRewardDetail;
            if (i < season.RankRewards.Count) row.Initialize(season.RankRewards[i]);
        }
        GameUtility.SetText(playerRankTxt, season.PlayerRank);
        GameUtility.SetText(seasonNameTxt, season.SeasonName);
        GameUtility.SetGameObjectActive(toNextRank, season.NextRankPts > 0);
        GameUtility.SetGameObjectActive(milestoneBadge, season.HasUnclaimedMilestones);
        SetVIP(season.IsVIP);
        ShowWhetherAnyIsDue();
        GameParameter.UpdateAll(GameObject);
    }
}
