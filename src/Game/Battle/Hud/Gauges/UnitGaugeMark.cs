namespace VIDA;

/// <summary>
/// Marks on the gauge what the unit stands on. Whoever wants a mark asks for it; the next frame makes it, unless the gauge is
/// busy with something else.
/// </summary>
public class UnitGaugeMark : Component
{
    public string EndAnimationName = "chest_kari_end";
    public string EndTriggerName = "mode";
    public int EndTriggerValue = 2;
    public UnitGauge? UnitGauge;
    public GameObject? MapChest;
    public UnitGaugeGemIcon? MapGem;

    private readonly List<ObjectAnim> mActiveMarkLists = new(5);
    private EGemIcon mGemIconType;

    public enum EMarkType
    {
        None = 0,
        MapChest = 1,
        MapGem = 2,
    }

    public enum EGemIcon
    {
        Normal = 0,
        Heal = 1,
        CriUp = 2,
        MovUp = 3,
    }

    /// <summary>What the next frame is to show.</summary>
    public EMarkType MarkType { get; set; }
    public EGemIcon GemIconType => mGemIconType;
    public bool IsGaugeUpdate { get; set; }
    public bool IsUnitDead { get; set; }
    public bool IsUseSkill { get; set; }

    public void ChangeAnimationByUnitType(EUnitType type)
    {
        if ((int)type is 1 or 2) MarkType = (EMarkType)type;
        mGemIconType = EGemIcon.Normal;
    }

    public void SetGemIcon(EEventGimmick gimmick)
    {
        MarkType = EMarkType.MapGem;
        mGemIconType = gimmick switch
        {
            EEventGimmick.Heal => EGemIcon.Heal,
            EEventGimmick.CriUp => EGemIcon.CriUp,
            EEventGimmick.MovUp => EGemIcon.MovUp,
            _ => EGemIcon.Normal,
        };
    }

    /// <summary>Lets all marks of a kind play their end.</summary>
    public void SetEndAnimation(EMarkType type)
    {
        foreach (var mark in mActiveMarkLists)
            if (mark.MarkType == type) SetEndAnimation(mark);
    }

    public void SetEndAnimationAll() => mActiveMarkLists.ForEach(SetEndAnimation);

    public void DeleteIconAll()
    {
        foreach (var mark in mActiveMarkLists) Objects.Destroy(mark.Object);
        mActiveMarkLists.Clear();
    }

    /// <summary>Whether the gauge has time for marks, of whatever kind.</summary>
    public bool IsUpdatable(EMarkType _) => GetUnitGaugeMode() == (int)UnitGauge.GaugeMode.Normal && !IsGaugeUpdate && !IsUnitDead;

    public int GetUnitGaugeMode() => UnitGauge.OrNull()?.Mode ?? 0;

    protected override void Update()
    {
        bool updatable = IsUpdatable(MarkType);
        if (updatable) mActiveMarkLists.RemoveAll(IsOver);
        else mActiveMarkLists.ForEach(static mark => mark.Object.SetActive(false));
        if (MarkType != EMarkType.None && updatable && !mActiveMarkLists.Exists(mark => mark.MarkType == MarkType && mark.GemIconType == mGemIconType))
            Show();
        MarkType = EMarkType.None;
    }

    private void Show()
    {
        if ((MarkType == EMarkType.MapChest ? MapChest : (GameObject?)MapGem.OrNull()).OrNull() is not { } template) return;
        var o = Objects.Copy(template, Transform);
        o.SetActive(true);
        if (o.Get<UnitGaugeGemIcon>()?.IconImages.OrNull() is { } images) images.ImageIndex = (int)mGemIconType;
        var animator = o.Get<Animator>();
        animator?.SetInt(EndTriggerName, 0);
        mActiveMarkLists.Add(new(o, animator, MarkType, mGemIconType));
    }

    private void SetEndAnimation(ObjectAnim mark)
    {
        if (!mark.Animator || mark.IsEnd) return;
        mark.IsEnd = true;
        mark.Animator!.SetInt(EndTriggerName, EndTriggerValue);
    }

    // Also true of a mark that had to hide: whoever still wants it asks again.
    private bool IsOver(ObjectAnim mark)
    {
        var state = mark.Animator.OrNull()?.State();
        if (mark.Object.ActiveInHierarchy && !(state is { Time: >= 1 } end && end.Is(EndAnimationName))) return false;
        Objects.Destroy(mark.Object);
        return true;
    }

    private sealed record ObjectAnim(GameObject Object, Animator? Animator, EMarkType MarkType, EGemIcon GemIconType)
    {
        public bool IsEnd;
    }
}
