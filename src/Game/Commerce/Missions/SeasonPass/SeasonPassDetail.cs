/*
 * Fills a window with the icon, text and possible wearers of the first thing in
 * SeasonPassData.SelectedReward. Refresh runs from Start and from pin 1. It binds the data to the
 * window's object and switches the parts by type, and GameParameter.UpdateAll comes last so that
 * it works on the finished bindings.
 */
using Kind = VIDA.SeasonPassRewardItem.RewardType;

namespace VIDA;

/// <summary>A window on the chosen reward of the season, if that is one item, card or unit.</summary>
[Pin(PINID_REFRESH, "Refresh", PinTypes.Input, 1)]
public class SeasonPassDetail : Screen
{
    public const int PINID_REFRESH = 1;

    public Label? TextDesc;
    public GameObject? ItemIconRoot, ConceptCardIconRoot, UnitIconRoot, LayoutRight, ConceptCardDetail;

    /// <summary>Lists the units that could put the item on.</summary>
    public GameObject? EnableEquipUnitWindow;
    public Transform? UnitLayoutParent;
    public GameObject? UnitTemplate;

    private readonly List<GameObject> mUnits = [];

    public override void Activated(int pinID)
    {
        if (pinID == PINID_REFRESH) Refresh();
    }

    public void Refresh()
    {
        // With no reward, or one without things, the window stays as it was.
        if (SeasonPassData.SelectedReward is not { RewardItems: [var thing, ..] } reward) return;
        var master = GameManager.Instance.MasterParam;
        // Has to run before LayoutRight is switched, because that line reads how many units were
        // found.
        ShowWearers(thing.iname);
        DataSource.Bind(GameObject, reward);
        GameUtility.SetGameObjectActive(ItemIconRoot, thing.type is not (Kind.Memento or Kind.Unit));
        GameUtility.SetGameObjectActive(UnitIconRoot, thing.type == Kind.Unit);
        GameUtility.SetGameObjectActive(ConceptCardIconRoot, reward.IsMemento);
        GameUtility.SetGameObjectActive(ConceptCardDetail, reward.IsMemento);
        GameUtility.SetGameObjectActive(LayoutRight, reward.IsMemento || mUnits.Count > 0);
        if (reward.IsMemento) GlobalVars.SelectedConceptCardData.Set(ConceptCardData.CreateConceptCardDataForDisplay(thing.iname!));
        thing.BindTo(GameObject, ConceptCardIconRoot.OrNull()?.InChildren<ConceptCardIcon>());
        // A memento takes its text from its card record, other things from their item record.
        // Without a record the text is empty.
        GameUtility.SetText(TextDesc, (reward.IsMemento ? master.GetConceptCardParam(thing.iname)?.expr : master.GetItemParam(thing.iname, false)?.Expr) ?? "");
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Start()
    {
        // The template is hidden, which is why ShowWearers switches its copies on one by one.
        GameUtility.SetGameObjectActive(UnitTemplate, false);
        Refresh();
    }

    private void ShowWearers(string? item)
    {
        // Clearing comes before the early return, so a reward without a name leaves no units of
        // the previous one in the list.
        GameUtility.DestroyGameObjects(mUnits);
        mUnits.Clear();
        if (!EnableEquipUnitWindow || !UnitTemplate || item == null) return;
        foreach (var unit in (GameManager.Instance.Player.Units ?? []).Where(unit => (unit.Jobs ?? []).Any(CanWear)))
        {
            var entry = Objects.Copy(UnitTemplate!, UnitLayoutParent);
            DataSource.Bind(entry, unit);
            entry.SetActive(true);
            mUnits.Add(entry);
        }
        EnableEquipUnitWindow!.SetActive(mUnits.Count > 0);

        // The job must be activated, have a slot for the item (a negative index means none) and
        // pass its own check of that slot.
        bool CanWear(JobData? job) => job is { IsActivated: true } && job.FindEquipSlotByItemID(item) is >= 0 and var slot && job.CheckEnableEquipSlot(slot);
    }
}
