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
        // These write groups themselves, and what is typed has none.
        bool plain = mText is null or CurrencyBitmapText or CountingText || mInputField;
        if (mText || mInputField) SetTextValue(plain ? value.ToString(CultureInfo.InvariantCulture) : Written.Number(value));
    }

    private void SetTextIfAny(string? value)
    {
        if (value is not null) SetTextValue(value);
    }

    private void SetSyncColorOriginColor(Color color) => this.Get<SyncColor>()?.ForceOriginColorChange(color);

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

    private void HideParent() => Transform.Parent?.GameObject.SetActive(false);

    /// <summary>A description has parts between bars. The index picks one, counted from 1; below 0 it only asks whether there is one.</summary>
    private void SelectCoinDescription(string? description)
    {
        string? part = Index == 0 ? description : description?.Split('|').ElementAtOrDefault(Math.Abs(Index) - 1);
        if (Index < 0) Show(part is not null);
        else SetTextValue(part);
    }
}
