namespace VIDA;

/// <summary>Names what has befallen a unit.</summary>
public class CondEffectText : Component
{
    public RichBitmapText? Text;

    public void SetText(EUnitCondition condition)
    {
        if (Enum.GetName(condition) is { } name) Show(LocalizedText.Get("quest.COND_" + name));
    }

    internal void Show(string text)
    {
        if (!Text) return;
        var settings = GameSettings.Instance;
        (Text!.TopColor, Text.BottomColor) = (settings.FailCondition_TextTopColor, settings.FailCondition_TextBottomColor);
        Text.Text = text + " ";
    }
}
