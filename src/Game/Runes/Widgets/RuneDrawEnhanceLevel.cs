namespace VIDA;

/// <summary>The level of a rune, and the one that it reaches or has reached.</summary>
public class RuneDrawEnhanceLevel : Component
{
    public Label mLevelNow, mLevelNext;

    public void SetDrawParam(BindRuneData rune, int add_level)
    {
        mLevelNow.Text = $"+{rune.EnhanceNum}";
        mLevelNext.Text = $"+{Math.Min(rune.EnhanceNum + add_level, GameManager.Instance.MasterParam.FixParam.RuneEnhNextNum)}";
    }
}
