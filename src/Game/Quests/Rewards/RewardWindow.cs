/*
 * Fills a window from the RewardData bound to its object. Awake hides the templates; Start or pin
 * 0 then calls Refresh, which removes the copies of the last run, shows the sums through ShowSums
 * and makes the copies through Show. Show records each copy in mItems so that the next Refresh can
 * destroy it; copies made another way would pile up.
 */
namespace VIDA;

/// <summary>Shows a bundle of rewards: a row for each sum, and a copy of a template for each thing.</summary>
[Pin(0, "Refresh", PinTypes.Input, 0)]
public class RewardWindow : Screen
{
    public bool RefreshOnStart = true;

    /// <summary>Shows what the player received last, whatever is bound here.</summary>
    public bool UseGlobalVar;
    public bool UseBindDataOnly;
    public GameObject? ExpRow, GoldRow, CoinRow, ArenaMedalRow, MultiCoinRow, KakeraCoinRow, StaminaRow, SeasonPassCoinRow;
    public GameObject? ItemSeparator;
    public GameObject? ItemList;
    public GameObject? ItemTemplate, EventCoinTemplate;

    /// <summary>For gift records of every kind.</summary>
    public GameObject? ArtifactTemplate;

    /// <summary>For the bundle's list of artifacts.</summary>
    public GameObject? ArtifactTemplate2;
    public GameObject? UnitTemplate, ConceptCardTemplate;
    public GameObject? Caution;

    protected readonly List<GameObject> mItems = [];

    public override void Activated(int pinID)
    {
        if (pinID == 0) Refresh();
    }

    public virtual void Refresh()
    {
        // Bound to this same object, so the lookup below finds it.
        if (UseGlobalVar) DataSource.Bind(GameObject, GlobalVars.LastReward.Get());
        GameUtility.DestroyGameObjects(mItems);
        mItems.Clear();
        // Without a bundle the old copies are gone, while the sum rows and the separator stay as
        // they were.
        if (DataSource.FindDataOfClass<RewardData>(GameObject, null) is not { } reward) return;
        ShowSums(reward);
        var gifts = reward.GiftRecieveItemDataDic.Values;
        // Each gift gets a copy here whatever its kind; cards and units get a second one below if
        // their templates are set.
        foreach (var gift in gifts) Show(ArtifactTemplate, gift, ItemList);
        // No item appears without ItemTemplate, not even an event coin; event coins without a
        // template of their own use it too.
        foreach (var item in ItemTemplate ? reward.Items : [])
            Show(item.ItemType == EItemType.EventCoin && EventCoinTemplate ? EventCoinTemplate : ItemTemplate, item, ItemList);
        foreach (var artifact in reward.Artifacts) Show(ArtifactTemplate2, artifact);
        foreach (var card in gifts.Where(static gift => gift.type == GiftTypes.ConceptCard)) Show(ConceptCardTemplate, card);
        foreach (var unit in gifts.Where(static gift => gift.type == GiftTypes.Unit)) Show(UnitTemplate, unit);
        if (!Caution || !reward.IsOverLimit) return;
        // Places count from 0: with 6 children the notice goes to place 5, after rows copied
        // beside it.
        Caution!.Transform.SiblingIndex = Caution.Transform.Parent!.ChildCount - 1;
        Caution.SetActive(true);
    }

    protected override void Awake()
    {
        foreach (var template in new[] { ItemTemplate, EventCoinTemplate, ArtifactTemplate, ArtifactTemplate2, ConceptCardTemplate, UnitTemplate, Caution })
            GameUtility.SetGameObjectActive(template, false);
    }

    protected override void Start()
    {
        if (RefreshOnStart) Refresh();
    }

    protected void Show<T>(GameObject? template, T thing, GameObject? list = null)
    {
        if (!template) return;
        // Without a list the copy goes beside its template.
        var copy = Objects.Copy(template!, list.OrNull()?.Transform ?? template!.Transform.Parent);
        mItems.Add(copy);
        // Bound before UpdateAll runs, so the thing is already in place when the copy is updated.
        DataSource.Bind(copy, thing);
        copy.SetActive(true);
        GameParameter.UpdateAll(copy);
    }

    private void ShowSums(RewardData reward)
    {
        (GameObject? Row, int Sum)[] rows =
        [
            (ArenaMedalRow, reward.ArenaMedal), (MultiCoinRow, reward.MultiCoin), (KakeraCoinRow, reward.KakeraCoin), (ExpRow, reward.Exp),
            (GoldRow, reward.Gold), (CoinRow, reward.Coin), (StaminaRow, reward.Stamina), (SeasonPassCoinRow, reward.SeasonPts),
        ];
        // A sum of 0 or less hides its row.
        foreach (var (row, sum) in rows) GameUtility.SetGameObjectActive(row, sum > 0);
        GameParameter.UpdateAll(GameObject);
        GameUtility.SetGameObjectActive(ItemSeparator, reward.Items.Count > 0);
    }
}
