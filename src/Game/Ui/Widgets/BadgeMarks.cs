/*
 * Shows and hides small marks on the interface, by several independent components. BadgeValidator
 * asks the GameManager on each Update, and BadgeValidatorEx narrows the answer by overriding
 * IsShown. SwitchingBadge takes turns among the objects in its lit list, while NewBadge decides
 * once, in Start, from data bound to its object.
 */
namespace VIDA;

/// <summary>A mark that shows while something of its kind waits for the player.</summary>
public class BadgeValidator : Component
{
    public GameManager.BadgeTypes BadgeType;

    protected virtual bool IsShown(GameManager hub) => hub.CheckBadges(BadgeType);

    public void UpdateBadge()
    {
        // While the hub is missing or still busy with this type, the mark stays as it was instead
        // of flickering off.
        if (BadgeType == 0 || GameManager.GetInstanceIfInitialized() is not { } hub || hub.CheckBusyBadges(BadgeType)) return;
        bool shown = IsShown(hub);
        // Only the alpha or the graphics change; the object stays active, since an inactive one
        // would get no Update to show it again.
        if (this.Get<CanvasGroup>() is { } group) group.Alpha = shown ? 1 : 0;
        else foreach (var part in this.AllInChildren<Graphic>(inactive: true)) part.Enabled = shown;
    }

    protected override void Update() => UpdateBadge();
}

/// <summary>One that gives way to another.</summary>
public class BadgeValidatorEx : BadgeValidator
{
    public GameManager.BadgeTypes PriorityBadgeType;

    protected override bool IsShown(GameManager hub) => base.IsShown(hub) && (PriorityBadgeType == 0 || !hub.CheckBadges(PriorityBadgeType));
}

/// <summary>A place that several marks share, each for two seconds.</summary>
public class SwitchingBadge : Component
{
    private const float CHANGE_INTERBAL = 2;

    public List<GameObject> m_DispOn = [], m_DispOff = [];

    private int m_Index;
    private float m_Time;

    public void AddBadgeObject(bool shown, GameObject? o)
    {
        if (o) (shown ? m_DispOn : m_DispOff).Add(o!);
    }

    public void Clear()
    {
        (m_Index, m_Time) = (0, 0);
        m_DispOn.Clear();
        m_DispOff.Clear();
    }

    /// <summary>
    /// An index that fits no entry hides them all.
    /// </summary>
    public void UpdateBadgeAlternate(int index)
    {
        foreach (var o in m_DispOff) GameUtility.SetGameObjectActive(o, false);
        for (int i = 0; i < m_DispOn.Count; i++) GameUtility.SetGameObjectActive(m_DispOn[i], i == index);
    }

    protected virtual void Refresh()
    {
    }

    protected override void OnEnable() => Refresh();

    protected override void Update()
    {
        // Time counts only with two or more lit entries. With fewer, Update touches nothing, so
        // whoever fills the lists has to call UpdateBadgeAlternate for the first picture.
        if (m_DispOn.Count < 2 || (m_Time += Clock.Delta) <= CHANGE_INTERBAL) return;
        // Subtracting keeps the remainder, so late frames don't add up: 2.1 s leaves 0.1 s for the
        // next turn.
        m_Time -= CHANGE_INTERBAL;
        m_Index = (m_Index + 1) % m_DispOn.Count;
        UpdateBadgeAlternate(m_Index);
    }
}

/// <summary>Marks what is new, as the thing shown here says.</summary>
public class NewBadge : Component
{
    public GameObject? BadgeObject;
    public NewBadgeType SelectBadgeType;

    protected override void Start()
    {
        BadgeObject = BadgeObject.OrNull() ?? GameObject;
        // Without bound data, or with use_newflag off, the object keeps the state it had.
        if (DataSource.FindDataOfClass<NewBadgeParam>(BadgeObject, null) is { use_newflag: true } param) BadgeObject.SetActive(param.is_new);
    }
}

public class CheckBadge : Component
{
    public Image? Icon;
}

/// <summary>A thing and whether it carries a mark.</summary>
public class GenericBadge<T>(T data, bool value)
{
    public bool mValue = value;
    public T mRawData = data;
}

/// <summary>Tells why a control can't be used, when somebody tries.</summary>
public class NonInteractableMessage : Component, IPointerClick
{
    [Words] public string Caption = "", Message = "";

    public void OnPointerClick(PointerInfo p)
    {
        // Only a usable control ends this; an object with no Selectable at all gives the message
        // too.
        if (this.Get<Selectable>() is { Interactable: true }) return;
        UIUtility.NegativeSystemMessage(LocalizedText.Get(Caption), LocalizedText.Get(Message), null);
    }
}
