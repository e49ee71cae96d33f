namespace VIDA;

/// <summary>Says in a word what came of a change to a rune, and lets it flash if that is good.</summary>
public class RuneDrawEnhanceEffect : Component
{
    public Label mTitle;
    public Color SuccessColor, MissColor;
    public string SuccessSound = "", MissSound = "";

    /// <summary>What shows only after a success, and only after a miss.</summary>
    public GameObject? mSwitchObj_success, mSwitchObj_miss;

    /// <summary>Where it flashes.</summary>
    public RuneIcon mRuneIcon;
    public GameObject SuccessEffect;

    public void SetDrawParam(bool success, string key)
    {
        (mTitle.Text, mTitle.Color) = (LocalizedText.Get(key), success ? SuccessColor : MissColor);
        MySound.Instance.PlaySEOneShot(success ? SuccessSound : MissSound);
        GameUtility.SetGameObjectActive(mSwitchObj_success, success);
        GameUtility.SetGameObjectActive(mSwitchObj_miss, !success);
        if (success) Objects.Copy(SuccessEffect, mRuneIcon.Transform);
    }
}
