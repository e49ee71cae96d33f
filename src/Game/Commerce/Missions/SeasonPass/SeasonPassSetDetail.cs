/*
 * Shows a set of things as rows, or a single artifact in a window part of its own. Refresh runs
 * from Start and from pin 1, throws the old rows away and copies ItemTemplate for each thing of a
 * set; SetDesc then fills the row. Pin 100 names the artifact for the window that opens next and
 * answers with pin 101.
 */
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
    public GameObject? ItemWindow, ArtifactWindow;

    private readonly List<SeasonPassSetDetailListElement> mRows = [];

    public override void Activated(int pinID)
    {
        if (pinID == PINID_REFRESH) Refresh();
        if (pinID != PINID_ARTIFACT_DETAIL_SET_INPUT) return;
        // Must come before the pin fires, so that the artifact is already named when the graph
        // goes on.
        SetArtifactDetailData();
        Fire(PINID_ARTIFACT_DETAIL_SET_OUTPUT);
    }

    /// <summary>The window that opens next tells all about the artifact.</summary>
    public void SetArtifactDetailData()
    {
        // For a set, or a single thing that is no artifact, nothing is named here.
        if (SeasonPassData.SelectedReward is { IsArtifact: true } reward) ArtifactDetailWindow.SetArtifactParam(Master.GetArtifactParam(reward.iname));
    }

    public void Refresh()
    {
        if (SeasonPassData.SelectedReward is not { } reward) return;
        GameUtility.SetGameObjectActive(ItemWindow, !reward.IsArtifact);
        GameUtility.SetGameObjectActive(ArtifactWindow, reward.IsArtifact);
        // The rows are rebuilt from nothing, so a second Refresh does not double them.
        GameUtility.DestroyGameObjects(mRows);
        mRows.Clear();
        // The index is within range because IsArtifact requires exactly one thing. The icon may be
        // null, as BindTo uses it for mementos alone.
        if (reward.IsArtifact) reward.RewardItems[0].BindTo(GameObject, null);
        // A set of three gives three rows. A single thing gives none.
        foreach (var thing in reward.IsSet ? reward.RewardItems : [])
        {
            var row = Objects.Copy(ItemTemplate, ItemParent);
            row.GameObject.SetActive(true);
            row.SetDesc(thing);
            mRows.Add(row);
        }
        DataSource.Bind(GameObject, reward);
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Start()
    {
        // The template stays hidden and serves as the pattern, so Refresh has to switch its copies
        // on.
        ItemTemplate.GameObject.SetActive(false);
        Refresh();
    }
}

/// <summary>One thing of a set.</summary>
public class SeasonPassSetDetailListElement : Component
{
    public Label? itemName;
    public GameObject? ItemIcon, ArtifactIcon, ConceptCard;

    public void SetDesc(SeasonPassRewardItem item)
    {
        var master = GameManager.Instance.MasterParam;
        // The three icons exclude each other, since each is tied to a different type.
        GameUtility.SetGameObjectActive(ItemIcon, item.type == Kind.Item);
        GameUtility.SetGameObjectActive(ArtifactIcon, item.type == Kind.Artifact);
        GameUtility.SetGameObjectActive(ConceptCard, item.type == Kind.Memento);
        // Gold and units have neither an icon nor a name here. They are logged, and the row still
        // gets its text, built from a null name and the amount.
        if (item.type is Kind.Gold or Kind.Unit) DebugUtility.LogError($"Error: (item.iname({item.iname}) => {item.type})");
        // The card icon is looked up on ConceptCard. If there is none, BindTo leaves a memento
        // out.
        item.BindTo(GameObject, ConceptCard.OrNull()?.Get<ConceptCardIcon>());
        string? name = item.type switch
        {
            Kind.Item => master.GetItemParam(item.iname)?.name,
            Kind.Artifact => master.GetArtifactParam(item.iname)?.name,
            Kind.Memento => master.GetConceptCardParam(item.iname)?.name,
            _ => null,
        };
        GameUtility.SetText(itemName, LocalizedText.Get("sys.EVENT_SHOP_BUY_SET_ITEM", name, item.num));
    }
}
