namespace VIDA;

/// <summary>Says in a word what came of a change to a rune, and lets it flash if that is good.</summary>
public class RuneDrawEnhanceEffect : Component
{
    public Label mTitle;
    public Color SuccessColor, MissColor;

    /// <summary>Where it flashes.</summary>
    public RuneIcon mRuneIcon;
    public GameObject SuccessEffect;

    public void SetDrawParam(bool success, string key)
    {
        (mTitle.Text, mTitle.Color) = (LocalizedText.Get(key), success ? SuccessColor : MissColor);
        if (success) Objects.Copy(SuccessEffect, mRuneIcon.Transform);
    }
}
