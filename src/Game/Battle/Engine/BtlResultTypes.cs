namespace VIDA;

/// <summary>The outcome as the end of a battle reports it.</summary>
public enum BtlResultTypes
{
    Win = 0,
    Lose = 1,
    Retire = 2,
    Cancel = 3,
    Draw = 4,
}
