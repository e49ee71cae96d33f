/*
 * Holds the shapes that JSONParser fills from the quest drop text; QuestDropParam.Readers then
 * walks the three arrays, taking a null one as empty, and hands each row to a param's Deserialize.
 */
namespace VIDA;

/// <summary>The file of what quests can bring.</summary>
public class JSON_QuestDropParam
{
    public JSON_SimpleDropTableParam[] simpleDropTable;
    public JSON_SimpleLocalMapsParam[] simpleLocalMaps;
    public JSON_SimpleQuestDropParam[] simpleQuestDrops;
}

public class JSON_SimpleDropTableParam
{
    public string iname;
    public string begin_at;
    public string end_at;
    public string[] droplist;
    public string[] dropcards;
}

public class JSON_SimpleLocalMapsParam
{
    public string iname;
    public string[] droplist;
}

public class JSON_SimpleQuestDropParam
{
    public string iname;
    public string[] questlist;
}
