namespace VIDA;

/// <summary>Names what has befallen a unit.</summary>
public class CondEffectText : Component
{
    public RichBitmapText? Text;

    public void SetText(EUnitCondition condition)
    {
        if (!Text || Enum.GetName(condition) is not { } name) return;
        var settings = GameSettings.Instance;
        (Text!.TopColor, Text.BottomColor) = (settings.FailCondition_TextTopColor, settings.FailCondition_TextBottomColor);
        Text.Text = LocalizedText.Get("quest.COND_" + name) + " ";
    }
}
