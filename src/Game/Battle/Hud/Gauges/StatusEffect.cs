namespace VIDA;

/// <summary>A row of icons for all that holds for a unit. What doesn't fit comes on further pages, which take turns.</summary>
public class StatusEffect : Component
{
    private const float PageTime = 2;

    public GameObject[] StatusSlot = [];

    // By number of the icon: the conditions first, then the other states.
    private readonly bool[] mNowConditions = new bool[Unit.MAX_UNIT_CONDITION + (int)eOtherStatus.MAX];
    private float mElapsed;
    private int mActiveParamCount;

    public enum eOtherStatus
    {
        SHIELD = 0,
        FORCED_TARGETING = 1,
        BE_FORCED_TARGETED = 2,
        PROTECT = 3,
        GUARD = 4,
        MAX = 5,
    }

    public void SetStatus(Unit unit)
    {
        Reset();
        for (int i = 0; i < Unit.MAX_UNIT_CONDITION; i++) mNowConditions[i] = unit.IsUnitCondition((EUnitCondition)(1L << i));
        SetOther(eOtherStatus.SHIELD, unit.Shields.Count > 0);
        SetOther(eOtherStatus.FORCED_TARGETING, unit.IsFtgtTargetValid());
        SetOther(eOtherStatus.BE_FORCED_TARGETED, unit.IsFtgtFromValid());
        SetOther(eOtherStatus.PROTECT, unit.Protects.Count > 0);
        SetOther(eOtherStatus.GUARD, unit.Guards.Count > 0);
        mActiveParamCount = mNowConditions.Count(static holds => holds);
        ShowPage(0);

        void SetOther(eOtherStatus status, bool holds) => mNowConditions[Unit.MAX_UNIT_CONDITION + (int)status] = holds;
    }

    public void Reset()
    {
        (mElapsed, mActiveParamCount) = (0, 0);
        Array.Clear(mNowConditions);
        foreach (var slot in StatusSlot) slot.SetActive(false);
    }

    /// <summary>Shows an icon in a slot. There is none for what earlier pages have shown.</summary>
    public bool SetStatusSlot(int slot, int icon)
    {
        if ((uint)slot >= (uint)StatusSlot.Length) return false;
        StatusSlot[slot].SetActive(true);
        if (StatusSlot[slot].InChildren<ImageArray>() is not { Images.Length: > 0 } image) return true;
        icon = Math.Min(icon, image.Images.Length - 1);
        if (image.ImageIndex != icon || image.Sprite is null) image.ImageIndex = icon;
        return true;
    }

    protected override void Start()
    {
        if (mActiveParamCount == 0) Reset();
    }

    protected override void Update()
    {
        if (mActiveParamCount == 0 || StatusSlot.Length == 0) return;
        int page = (int)(mElapsed / PageTime);
        if (page > (mActiveParamCount - 1) / StatusSlot.Length) mElapsed = page = 0;
        ShowPage(page);
        mElapsed += Clock.Delta;
    }

    private void ShowPage(int page)
    {
        int slot = -page * StatusSlot.Length;
        for (int i = 0; i < mNowConditions.Length && slot < StatusSlot.Length; i++)
            if (mNowConditions[i]) SetStatusSlot(slot++, i);
        for (slot = Math.Max(slot, 0); slot < StatusSlot.Length; slot++) StatusSlot[slot].SetActive(false);
    }
}
