namespace VIDA;

/// <summary>A bar whose filled part has colours side by side.</summary>
public partial class GradientGauge : Image
{
    public Color32[] Colors = [];

    public bool IsAnimating => throw new NotImplementedException();

    public void UpdateValue(float value) => throw new NotImplementedException();
    public void UpdateColors() => throw new NotImplementedException();
    public void AnimateValue(float newValue, float time) => throw new NotImplementedException();
    public void AnimateRangedValue(long current, long max, float time) => throw new NotImplementedException();
}
