using System.Globalization;

namespace VIDA;

// Writing on the widget, whichever it is. A widget that isn't there is passed over.
public partial class GameParameter
{
    private void SetTextValue(string? value)
    {
        if (mText) mText!.Text = value ?? "";
        if (mInputField) mInputField!.SetText(value ?? "");
    }

    private void SetTextValue(long value)
    {
        if (mText || mInputField) SetTextValue(value.ToString(CultureInfo.InvariantCulture));
    }

    private void SetTextColor(Color color)
    {
        if (mText) mText!.Color = color;
    }

    private void SetSliderValue(int value, int maxValue)
    {
        if (mSlider) (mSlider!.Max, mSlider.Min, mSlider.Value) = (maxValue, 0, value);
    }

    private void SetSliderValue(long value, long maxValue)
    {
        if (mSlider) mSlider!.Normalized = maxValue == 0 ? 0 : Math.Clamp((float)((double)value / maxValue), 0, 1);
    }

    private void SetGauge(int value, int maxValue)
    {
        SetTextValue(value);
        SetSliderValue(value, maxValue);
    }

    private void SetAnimatorInt(string name, int value) => mAnimator.OrNull()?.SetInt(name, value);

    private void SetAnimatorBool(string name, bool value) => mAnimator.OrNull()?.SetBool(name, value);

    private void SetImageIndex(int index)
    {
        if (mImageArray) mImageArray!.ImageIndex = index;
    }

    /// <summary>For pictures of several, and for widgets that move differently in each state.</summary>
    private void SetState(string name, int value)
    {
        SetAnimatorInt(name, value);
        SetImageIndex(value);
    }

    private int GetImageLength() => mImageArray.OrNull()?.Images.Length ?? 0;

    private void LoadIcon(string? path) => this.RequireComponent<IconLoader>().ResourcePath = path;

    private void LoadIconOrReset(string? path)
    {
        if (string.IsNullOrEmpty(path)) ResetToDefault();
        else LoadIcon(path);
    }

    private void Show(bool visible) => GameObject.SetActive(visible);
}
