namespace VIDA;

/// <summary>Marks on the gauge what the unit stands on.</summary>
public partial class UnitGaugeMark : Component
{
    public bool IsGaugeUpdate { get; set; }
    public bool IsUnitDead { get; set; }
    public EMarkType MarkType { get; set; }
    public EGemIcon GemIconType { get; set; }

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

    public void ChangeAnimationByUnitType(EUnitType type) => throw new NotImplementedException();
    public void SetGemIcon(EEventGimmick gimmick) => throw new NotImplementedException();
    public void SetEndAnimation(EMarkType type) => throw new NotImplementedException();
    public void SetEndAnimationAll() => throw new NotImplementedException();
    public void DeleteIconAll() => throw new NotImplementedException();
}
