namespace VIDA;

// Icons for what the unit reflects and absorbs. They take turns in one place.
public partial class UnitGauge
{
    /// <summary>One icon for all that is reflected and one for all that is absorbed.</summary>
    public bool twinMode;
    public GameObject? mReflectionIcon;
    public GameObject? mAbsorptionIcon;

    /// <summary>Always the first to be shown.</summary>
    public GameObject? mElemntIcon;
    public GameObject? mReflectPhyDamageIcon;
    public GameObject? mReflectMagDamageIcon;
    public GameObject?[] mReflectElemIcons = [];
    public GameObject? mAbsorptPhyDamageIcon;
    public GameObject? mAbsorptMagDamageIcon;
    public GameObject?[] mAbsorptElemIcons = [];

    /// <summary>With more icons than this they change faster.</summary>
    public int ChangeTimerCount = 5;
    public float CHANGE_INTERBAL = 2;
    public float CHANGE_INTERBAL_SHORT = 1;

    private readonly List<GameObject> m_DispList = [];
    private int m_Index;
    private float m_Time;
    private List<Unit.UnitManipulate> ChashManipulate = [];

    /// <summary>Chooses the icons anew if what the unit reflects and absorbs has changed.</summary>
    public void SetChangeIcon()
    {
        if (mCurrentUnit?.SkillManipulate is not { } all || mCurrentUnit.IsManipulateEqual(ChashManipulate)) return;
        ChashManipulate = mCurrentUnit.CopyToManipulate();
        AllDisableIcon();
        m_DispList.Clear();
        Add(mElemntIcon);
        var reflected = all.FindAll(static m => m.value >= 1 && m.manipulate == ManipulateTypes.Reflection);
        var absorbed = all.FindAll(static m => m.value >= 1 && m.manipulate == ManipulateTypes.Absorption);
        if (twinMode)
        {
            if (reflected.Count > 0) Add(mReflectionIcon);
            if (absorbed.Count > 0) Add(mAbsorptionIcon);
        }
        else
        {
            AddKinds(reflected, mReflectPhyDamageIcon, mReflectMagDamageIcon, mReflectElemIcons);
            AddKinds(absorbed, mAbsorptPhyDamageIcon, mAbsorptMagDamageIcon, mAbsorptElemIcons);
        }
        if (m_DispList.Count > 0) m_DispList[0].SetActive(true);
    }

    private void AddKinds(List<Unit.UnitManipulate> kept, GameObject? physical, GameObject? magical, GameObject?[] elements)
    {
        if (kept.Exists(static m => m.damageType is DamageTypes.TotalDamage or DamageTypes.PhyDamage)) Add(physical);
        if (kept.Exists(static m => m.damageType is DamageTypes.TotalDamage or DamageTypes.MagDamage)) Add(magical);
        for (int i = 0; i < elements.Length; i++)
            if (kept.Exists(m => (int)m.element == i)) Add(elements[i]);
    }

    private void Add(GameObject? icon)
    {
        if (isDispListAdd(m_DispList, icon)) m_DispList.Add(icon!);
    }

    private static bool isDispListAdd(List<GameObject>? list, GameObject? icon) => list is not null && icon && !list.Contains(icon!);

    private void AllDisableIcon()
    {
        GameObject?[] icons =
        [
            mReflectionIcon, mAbsorptionIcon, mElemntIcon, mReflectPhyDamageIcon, mReflectMagDamageIcon, mAbsorptPhyDamageIcon,
            mAbsorptMagDamageIcon, .. mReflectElemIcons, .. mAbsorptElemIcons,
        ];
        foreach (var icon in icons) GameUtility.SetGameObjectActive(icon, false);
    }

    private void ChangeIconInTurn()
    {
        if (m_DispList.Count < 2) return;
        float interval = m_DispList.Count > ChangeTimerCount ? CHANGE_INTERBAL_SHORT : CHANGE_INTERBAL;
        m_Time += Clock.Delta;
        if (m_Time <= interval) return;
        m_Time -= interval;
        m_Index = m_Index + 1 < m_DispList.Count ? m_Index + 1 : 0;
        for (int i = 0; i < m_DispList.Count; i++) m_DispList[i].SetActive(i == m_Index);
    }
}
