namespace VIDA;

/// <summary>Settings that the hub carries. The loudness that counts is kept with the preferences.</summary>
public class OptionData
{
    public VolumeData volume = new();

    public class VolumeData
    {
        public int se;
        public int bgm;
        public int voice;
    }
}
