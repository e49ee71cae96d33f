/*
 * Lets the player pick what a ticket is turned into. FlowNode_ReqArtifactSelectList makes choices
 * of the answer and passes them to GetArtifactWindow, which lists them. A click there stores the
 * choice in GlobalVars.ArtifactListItem and fires a pin. SelectArtifactInfo reads that global when
 * it starts or is told to refresh, so the choice must be stored by then. ArtifactGetUnlockWindow
 * adds a way from there to the detail window.
 */
namespace VIDA;

/// <summary>Shows the artifacts that a ticket can be turned into.</summary>
[Pin(PIN_OUT_CHOSEN, "武具選択", PinTypes.Output)]
public class GetArtifactWindow : VIDA_FixedList, IFlowInterface
{
    public const int PIN_OUT_CHOSEN = 100;

    public ArtifactIconNode ItemTemplate;

    /// <summary>
    /// Has the same order and length as the data given to SetData, so one index serves both.
    /// </summary>
    private ArtifactSelectListItemData[] mArtifactListItem = [];

    public void Activated(int pinID) { }

    public void Refresh(ArtifactSelectListItemData[] choices)
    {
        // Choices without a record go first, since a preview needs one and the indexes must match
        // afterwards.
        mArtifactListItem = Array.FindAll(choices, static choice => choice.param != null);
        SetData([.. mArtifactListItem.Select(static choice => ArtifactData.Preview(choice.param!))], typeof(ArtifactData));
    }

    protected override GameObject CreateItem() => Objects.Copy(ItemTemplate).GameObject;

    protected override void OnUpdateItem(GameObject item, int index)
    {
        // Binds the choice itself, which OnItemSelect reads back from the clicked item.
        DataSource.Bind(item, mArtifactListItem[index]);
        // One member of the party to whom the artifact is welcome is enough.
        item.Get<ArtifactIconNode>()!.Recommend(GameManager.Instance.Player.StoryParty.Any(mArtifactListItem[index].param!.IsWelcomeTo));
    }

    protected override void OnItemSelect(GameObject item)
    {
        // Stored before the pin fires, so that whatever the pin starts can already read it.
        GlobalVars.ArtifactListItem = DataSource.FindDataOfClass<ArtifactSelectListItemData>(item, null);
        FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_CHOSEN);
    }
}

/// <summary>A look at an artifact that the player doesn't have yet: the one that was picked from a list of offers.</summary>
[Pin(INPUT_REFRESH, "Refresh", PinTypes.Input)]
public class SelectArtifactInfo : Screen
{
    public const int INPUT_REFRESH = 1;

    /// <summary>The first ability that it tells of; dimmed unless it comes with the artifact.</summary>
    public GrowthRow? AbilityListItem;

    /// <summary>What it gives to whoever wears it.</summary>
    public StatusList? ArtifactStatus;

    /// <summary>Who of the party may wear it, and how many the player has.</summary>
    public Label? Wearers;

    public float ability_unlock_alpha = 1, ability_hidden_alpha = 0.6f;

    /// <summary>
    /// Null until Refresh has found an offer, and null again if a later one finds none.
    /// </summary>
    protected ArtifactData? UnlockArtifact { get; private set; }

    /// <summary>
    /// Each read makes a new preview, so Refresh reads it once and works with the kept one. Another
    /// source of the artifact can be given by overriding this.
    /// </summary>
    protected virtual ArtifactData? Offered => GlobalVars.ArtifactListItem?.param is { } param ? ArtifactData.Preview(param) : null;

    public override void Activated(int pinID)
    {
        if (pinID == INPUT_REFRESH) Refresh();
    }

    protected override void Start() => Refresh();

    private void Refresh()
    {
        // With no offer the method ends here, and what was shown before stays.
        if ((UnlockArtifact = Offered) is not { ArtifactParam: { } param }) return;
        DataSource.Bind(GameObject, param);
        DataSource.Bind(GameObject, UnlockArtifact);
        // A record without abilities to show gives null, which hides the row.
        var ability = param.ShownAbilities.FirstOrDefault();
        GameUtility.SetGameObjectActive(AbilityListItem, ability != null);
        if (AbilityListItem != null && ability != null)
        {
            // Decides both text and look: a learnt ability has no hint and takes
            // ability_unlock_alpha, while one still to be learnt says how to learn it and takes
            // ability_hidden_alpha.
            bool isLearnt = UnlockArtifact.HasLearnt(ability);
            AbilityListItem.Show(AssetPath.AbilityIcon(ability), ability.name, ability.expr, isLearnt ? "" : param.HowToLearn(ability));
            AbilityListItem.RequireComponent<CanvasGroup>().Alpha = isLearnt ? ability_unlock_alpha : ability_hidden_alpha;
        }
        ArtifactStatus.OrNull()?.SetValues(UnlockArtifact);
        var player = GameManager.Instance.Player;
        string[] wearers = [.. player.StoryParty.Where(unit => param.CheckEnableEquip(unit)).Select(static unit => unit.UnitParam.name)];
        string suits = wearers.Length > 0 ? LocalizedText.Get("sys.ARTI_WEARERS", string.Join(", ", wearers)) : LocalizedText.Get("sys.ARTI_NO_WEARERS");
        // Counts the player's pieces that share this record, whatever else sets them apart.
        int held = player.Artifacts.Count(artifact => artifact.ArtifactParam == param);
        // The number is left out when it is 0, so the label then tells only of the wearers.
        GameUtility.SetText(Wearers, held > 0 ? $"{LocalizedText.Get("sys.COMMON_EQUIP_NUM", held)} · {suits}" : suits);
        GameParameter.UpdateAll(GameObject);
    }
}

/// <summary>The same before a ticket is spent on it.</summary>
[Pin(INPUT_ARTIFACT_DETAIL_SET, "武具詳細情報セット(in)", PinTypes.Input)]
[Pin(OUTPUT_ARTIFACT_DETAIL_SET, "武具詳細情報セット(out)", PinTypes.Output)]
public class ArtifactGetUnlockWindow : SelectArtifactInfo
{
    public const int INPUT_ARTIFACT_DETAIL_SET = 500, OUTPUT_ARTIFACT_DETAIL_SET = 501;

    public override void Activated(int pinID)
    {
        // The base class handles the refresh pin; the detail pin means nothing to it and is dealt
        // with below.
        base.Activated(pinID);
        if (pinID != INPUT_ARTIFACT_DETAIL_SET) return;
        // Has to come before Open, because the detail window takes the name in its Start. With no
        // offer this passes null, and the window looks elsewhere.
        ArtifactDetailWindow.SetArtifactParam(UnlockArtifact?.ArtifactParam);
        Popup.Open<ArtifactDetailWindow>(ArtifactDetailWindow.PATH, this);
        Fire(OUTPUT_ARTIFACT_DETAIL_SET);
    }
}

/// <summary>Asks which artifacts the ticket in the chosen mail can be turned into.</summary>
[NodeType("System/ReqArtifactSelectList", DefaultNodeColor)]
public class FlowNode_ReqArtifactSelectList : FlowNode_TicketChoices<Json_ArtifactSelectResponse>
{
    public GetArtifactWindow mGetArtifactWindow;

    protected override (GiftTypes, ReqMailSelect.Kind) Ticket => (GiftTypes.SelectArtifactItem, ReqMailSelect.Kind.artifact);

    protected override void Take(Json_ArtifactSelectResponse answer)
    {
        // An offer of more than one is only logged; it still goes into the list with the rest.
        foreach (var offer in (answer.select ?? []).Where(static offer => offer.num > 1)) DebugUtility.LogError("武具は一つしか付与できません " + offer.iname);
        var choices = new ArtifactSelectListData();
        choices.Deserialize(answer);
        // Missing items become an empty array, so the window is refreshed in that case too.
        mGetArtifactWindow.Refresh([.. choices.items ?? []]);
    }
}
