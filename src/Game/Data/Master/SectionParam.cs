namespace VIDA;

/// <summary>A world of the quest map.</summary>
public partial class SectionParam
{
    public string iname;
    public string name;
    public string expr;
    public long start;
    public long end; // 0: open without end
    public bool hidden;
    public string home;
    public string unit;
    public string templatePath;
    public string shop;
    public string inn;
    public string bar;
    public string bgm;
    public int storyPart;
    public string releaseKeyQuest;
    public string message_sys_id;

    public const string SEISEKI_SECTION_INAME = "WD_SEISEKI";
    public const string BABEL_SECTION_INAME = "WD_BABEL";
    public const string DAILY_SECTION_INAME = "WD_DAILY";
    public const string GENESIS_SECTION_INAME = "WD_GENESIS";
    public const string ADVANCE_SECTION_INAME = "WD_ADVANCE";
    public const string RENTAL_SECTION_INAME = "WD_RENTAL";
    public const string DRAGONGOD_SECTION_INAME = "WD_DRAGONGOD";
    public const string POINTEVENT_SECTION_INAME = "WD_POINTEVENT";

    public string localizedNameID;
    public string localizedExprID;

    public void Deserialize(string language, JSON_SectionParam? json)
    {
        Deserialize(json);
        localizedNameID = typeof(SectionParam).GenerateLocalizedID(iname, "NAME");
        localizedExprID = typeof(SectionParam).GenerateLocalizedID(iname, "EXPR");
        name = LocalizedText.UlmyGet(language, GameUtility.LocalizedQuestParamFileName, localizedNameID);
        expr = LocalizedText.UlmyGet(language, GameUtility.LocalizedQuestParamFileName, localizedExprID);
    }

    public void Deserialize(JSON_SectionParam? json)
    {
        if (json == null) throw new InvalidJSONException();
        iname = json.iname;
        name = json.name;
        expr = json.expr;
        start = json.start;
        end = json.end;
        hidden = json.hide != 0;
        home = json.home;
        unit = json.unit;
        templatePath = json.item;
        shop = json.shop;
        inn = json.inn;
        bar = json.bar;
        bgm = json.bgm;
        storyPart = json.story_part;
        releaseKeyQuest = json.release_key_quest;
        message_sys_id = json.message_sys_id;
    }

    public bool IsDateUnlock()
    {
        if (end == 0) return !hidden;
        long now = Network.GetServerTime();
        return start <= now && now < end;
    }

    public static bool IsPointQuestSection(string section) => section is DRAGONGOD_SECTION_INAME or POINTEVENT_SECTION_INAME;
}
