namespace VIDA;

/// <summary>A place of a party that is filled from a list beside it.</summary>
public class PartyUnitSlot : Component
{
    /// <summary>The place that the player chose last.</summary>
    public static PartyUnitSlot? Active;

    public Animator? StateAnimator;
    public string AnimatorBoolName = "active";
    public GameObject[] HideIfEmpty = [];
    public int Index;

    /// <summary>The button rests while nobody stands here.</summary>
    public bool ToggleButtonIfEmpty;

    private Button? mButton;

    private bool IsFilled => DataSource.FindDataOfClass<UnitData>(GameObject, null) != null;

    public void Select() => Active = this;

    public void ToggleButton()
    {
        if (ToggleButtonIfEmpty) GameUtility.SetButtonIntaractable(mButton, IsFilled);
    }

    protected override void Awake()
    {
        if (ToggleButtonIfEmpty) mButton = this.Get<Button>();
        ToggleButton();
    }

    protected override void Update()
    {
        if (StateAnimator && !string.IsNullOrEmpty(AnimatorBoolName)) StateAnimator!.SetBool(AnimatorBoolName, Active == this);
        foreach (var part in HideIfEmpty) GameUtility.SetGameObjectActive(part, IsFilled);
        ToggleButton();
    }
}

/// <summary>A place that keeps its unit itself.</summary>
public class PartyUnitSlot2 : Component
{
    public SelectEvent? OnSelect;
    public VIDA_Button? SelectButton;
    public GameObject[] HideIfEmpty = [];
    public RectTransform? Empty;
    public RectTransform? NonEmpty;

    private UnitData? mUnit;

    public delegate void SelectEvent(PartyUnitSlot2 slot);

    public UnitData? Unit => mUnit;

    public void SetUnitData(UnitData? unit)
    {
        mUnit = unit;
        DataSource.Bind(GameObject, unit);
        foreach (var part in HideIfEmpty) GameUtility.SetGameObjectActive(part, unit != null);
        GameUtility.SetGameObjectActive(NonEmpty, unit != null);
        GameUtility.SetGameObjectActive(Empty, unit == null);
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Awake()
    {
        if (SelectButton) SelectButton!.AddListener(button =>
        {
            if (button.IsInteractable()) OnSelect?.Invoke(this);
        });
    }
}

/// <summary>An entry of a unit list that goes to <see cref="PartyUnitSlot.Active"/>.</summary>
public class UnitMethods : Component
{
    /// <summary>A unit leaves the place that it had.</summary>
    public void SetUnitToActivePartySlot()
    {
        if (PartyUnitSlot.Active.OrNull() is not { } slot || DataSource.FindDataOfClass<PartyData>(slot.GameObject, null) is not { } party) return;
        long id = DataSource.FindDataOfClass<UnitData>(GameObject, null)?.UniqueID ?? 0;
        for (int i = 0; id != 0 && i < party.MAX_UNIT; i++)
            if (party.GetUnitUniqueID(i) == id) party.SetUnitUniqueID(i, 0);
        party.SetUnitUniqueID(slot.Index, id);
        FlowNode_OnPartyChange.Invoke();
    }
}
