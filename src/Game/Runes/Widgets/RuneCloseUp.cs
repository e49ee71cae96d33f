namespace VIDA;

/// <summary>All about one rune, for whoever holds a finger on it.</summary>
public class RuneCloseUp : Popup
{
    public const string PATH = "UI/Rune/RuneCloseUp";

    public RuneDrawInfo mRuneDrawInfo;
}
