namespace VIDA;

/// <summary>A text whose letters shrink or grow with its length.</summary>
public class BitmapText : Label
{
    public FontScale AutoSize;

    public override string Text
    {
        get => base.Text;
        set
        {
            base.Text = value;
            ResizeFont();
        }
    }

    public void ResizeFont()
    {
        var (from, to) = (AutoSize.CountMin, AutoSize.CountMax);
        if (from < 0 || from >= to || AutoSize.SizeMin < 1 || AutoSize.SizeMax < 1) return;
        float t = Math.Clamp((Text.Length - from) / (float)(to - from), 0, 1);
        Size = (int)(AutoSize.SizeMin + (AutoSize.SizeMax - AutoSize.SizeMin) * t);
    }

    protected override void Start() => ResizeFont();

    /// <summary>The size of letters at two lengths; between them it changes evenly.</summary>
    [Serializable]
    public struct FontScale
    {
        public int CountMin;
        public int SizeMin;
        public int CountMax;
        public int SizeMax;
    }
}
