using Kind = VIDA.SeasonPassRewardItem.RewardType;

namespace VIDA;

/// <summary>A window on the chosen reward of the season, if that is a set of things or an artifact.</summary>
[Pin(PINID_REFRESH, "Refresh", PinTypes.Input, 1)]
[Pin(PINID_ARTIFACT_DETAIL_SET_INPUT, "Look closer", PinTypes.Input, 100)]
[Pin(PINID_ARTIFACT_DETAIL_SET_OUTPUT, "The artifact is named", PinTypes.Output, 101)]
public class SeasonPassSetDetail : Screen
{
    public const int PINID_REFRESH = 1, PINID_ARTIFACT_DETAIL_SET_INPUT = 100, PINID_ARTIFACT_DETAIL_SET_OUTPUT = 101;

    public SeasonPassSetDetailListElement ItemTemplate = null!;
    public Transform? ItemParent;
    public GameObject? ItemWindow, ArtifactWindow, ArtifactAbility;
    public StatusList? ArtifactStatus;
    public Button? m_SetEffectsButton;

    private ArtifactParam? mArtifactParam;

    public override void Activated(int pinID)
    {
        if (pinID == PINID_REFRESH) Refresh();
        if (pinID != PINID_ARTIFACT_DETAIL_SET_INPUT) return;
        SetArtifactDetailData();
        Fire(PINID_ARTIFACT_DETAIL_SET_OUTPUT);
    }

    /// <summary>The window that opens next tells all about the artifact.</summary>
    public void SetArtifactDetailData()
    {
        if (mArtifactParam != null) ArtifactDetailWindow.SetArtifactParam(mArtifactParam);
    }

    public void OpenSets()
    {
        if (mArtifactParam != null) Popup.Open<ArtifactSetList>(ArtifactSetList.PATH, this)?.Show(mArtifactParam);
    }

    public void Refresh()
    {
        if (SeasonPassData.SelectedReward is not { } reward) return;
        mArtifactParam = reward.IsArtifact ? Master.GetArtifactParam(reward.iname) : null;
        GameUtility.SetGameObjectActive(ItemWindow, !reward.IsArtifact);
        GameUtility.SetGameObjectActive(ArtifactWindow, reward.IsArtifact);
        if (mArtifactParam != null)
        {
            reward.RewardItems[0].BindTo(GameObject);
            ShopGoods.Describe(mArtifactParam, ArtifactStatus, ArtifactAbility, m_SetEffectsButton);
        }
        ItemTemplate.Repeat(reward.IsSet ? reward.RewardItems : [], static (row, thing) => row.SetDesc(thing), ItemParent);
        DataSource.Bind(GameObject, reward);
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Start() => Refresh();
}

/// <summary>One thing of a set.</summary>
public class SeasonPassSetDetailListElement : ShopSetItemListElement
{
    public void SetDesc(SeasonPassRewardItem item)
    {
        if (item.type is Kind.Gold or Kind.Unit) DebugUtility.LogError($"Error: (item.iname({item.iname}) => {item.type})");
        Show(item.iname ?? "", item.Kind, item.num);
    }
}
