namespace VIDA;

/// <summary>Says that a value of a unit rose or fell.</summary>
public class BuffEffectText : Component
{
    public RichBitmapText? Text;

    public void SetText(ParamTypes type, bool down)
    {
        // Of some values less is better: then what weakens lets them rise.
        bool falls = down != BuffEffectParam.IsNegativeValueIsBuff(type);
        Show($"{LocalizedText.Get("quest.BUFF_" + type)} {LocalizedText.Get(falls ? "quest.EFF_DOWN" : "quest.EFF_UP")}", down);
    }

    internal void Show(string text, bool isDebuff)
    {
        if (!Text) return;
        var settings = GameSettings.Instance;
        (Text!.TopColor, Text.BottomColor) = isDebuff
            ? (settings.Debuff_TextTopColor, settings.Debuff_TextBottomColor)
            : (settings.Buff_TextTopColor, settings.Buff_TextBottomColor);
        Text.Text = text;
    }
}
