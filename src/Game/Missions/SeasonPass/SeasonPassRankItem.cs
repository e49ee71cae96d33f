using System.Globalization;
using Kind = VIDA.SeasonPassRewardItem.RewardType;

namespace VIDA;

/// <summary>The row of one rank.</summary>
public class SeasonPassRankItem : Component
{
    public SeasonPassRankDisplayItem? normalItem, vipItem;
    public Label? rankLabel;

    [NonSerialized] public DetailEvent? onDetail;

    public delegate void DetailEvent(SeasonPassRankItem row, bool isVIP);

    public void Initialize(SeasonPassRank rank)
    {
        normalItem.OrNull()?.Initialize(rank.normalReward, OnNormalRewardClicked);
        vipItem.OrNull()?.Initialize(rank.vipReward, OnVipRewardClicked);
        GameUtility.SetText(rankLabel, rank.rankLevel.ToString("D2", CultureInfo.InvariantCulture));
    }

    public void OnClaim(bool isVIP) => (isVIP ? vipItem : normalItem).OrNull()?.Claim();

    public void OnNormalRewardClicked() => onDetail?.Invoke(this, false);

    public void OnVipRewardClicked() => onDetail?.Invoke(this, true);
}

/// <summary>One reward in the row of its rank.</summary>
public class SeasonPassRankDisplayItem : Component
{
    /// <summary>Marks a set of several things.</summary>
    public GameObject? previewIcon;
    public GameObject? claimIcon, claimableEffect;
    public Sprite? claimableSprite, normalSprite;
    public GameObject? item_icon, artifact_icon, unit_icon;
    public ConceptCardIcon? conceptCard_icon;

    private Action? onSelect;

    public void Initialize(SeasonPassReward reward, Action selected)
    {
        onSelect = selected;
        var shown = reward.RewardItems.FirstOrDefault();
        if (reward.IsSet) shown = new() { iname = reward.iconName, num = shown!.num, type = Kind.Item };
        GameUtility.SetGameObjectActive(previewIcon, reward.IsSet);
        GameUtility.SetGameObjectActive(item_icon, shown?.type == Kind.Item);
        GameUtility.SetGameObjectActive(artifact_icon, shown?.type == Kind.Artifact);
        GameUtility.SetGameObjectActive(unit_icon, shown?.type == Kind.Unit);
        GameUtility.SetGameObjectActive(conceptCard_icon, shown?.type == Kind.Memento);
        if (shown?.BindTo(GameObject) is { } card) conceptCard_icon.OrNull()?.Setup(card);
        DataSource.Bind(GameObject, reward, is_clear: shown is null);
        Show(reward.IsDue, reward.IsClaimed);
    }

    public void Claim() => Show(isWaiting: false, isClaimed: true);

    public void OnSelect() => onSelect?.Invoke();

    private void Show(bool isWaiting, bool isClaimed)
    {
        this.Get<Image>()?.Sprite = isWaiting ? claimableSprite : normalSprite;
        GameUtility.SetGameObjectActive(claimableEffect, isWaiting);
        GameUtility.SetGameObjectActive(claimIcon, isClaimed);
    }
}
