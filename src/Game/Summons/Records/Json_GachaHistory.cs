/*
 * Carries the log of a past summon: its title, when it was drawn and what came out. The log and
 * its drops may each be null, so readers must check both.
 */
namespace VIDA;

public class Json_GachaHistory
{
    public Json_GachaHistoryLog? log;
}

public class Json_GachaHistoryLog
{
    [Words] public string title;
    public Json_GachaHistoryItem[]? drops;
    public long drop_at;
    public Json_GachaHistoryLocalisedTitle? multi_title;
}

public class Json_GachaHistoryItem
{
    public string itype;
    public string iname;
    public int is_new;
    public int num;
    /// <summary>
    /// Stays -1 when no rarity is given.
    /// </summary>
    public int rare = -1;
    public int convert_piece;
    public int is_disassemble;
}

public class Json_GachaHistoryLocalisedTitle
{
    public string en;
    public string es;
    public string de;
    public string fr;
}
