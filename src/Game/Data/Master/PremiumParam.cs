namespace VIDA;

/// <summary>A time in which premium is on sale.</summary>
public partial class PremiumParam
{
    private string m_Iname;
    private string m_Image;
    private long m_BeginAt;
    private long m_EndAt;
    private int m_Span;

    public string Iname => m_Iname;
    public string Image => m_Image;
    public long BeginAt => m_BeginAt;
    public long EndAt => m_EndAt;
    public int Span => m_Span;

    /// <summary>A date that can't be read stops the loading: premium must never run by accident.</summary>
    public bool Deserialize(JSON_PremiumParam? json)
    {
        if (json == null) return false;
        m_Iname = json.iname;
        m_Image = json.image;
        m_BeginAt = json.begin_at == null ? 0 : Read(json.begin_at);
        m_EndAt = json.begin_at == null ? 0 : Read(json.end_at);
        m_Span = json.span;
        return true;

        static long Read(string text) => TimeManager.GetUnixSec(DateTime.Parse(text, GameUtility.dateTimeCultureSetting), toUtc: true);
    }
}
