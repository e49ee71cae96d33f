/*
 * Reads a chapter's iname from JSON; its quests and section are left untouched by Deserialize.
 */
namespace VIDA;

/// <summary>A chapter of the quest map.</summary>
public partial class ChapterParam
{
    public string iname;
    public List<QuestParam> quests = [];
    public SectionParam? sectionParam;

    public void Deserialize(JSON_ChapterParam? json)
    {
        // Throws before iname is changed.
        if (json == null) throw new InvalidJSONException();
        iname = json.iname;
    }

    public void IncrementChallangeCount() => throw new NotImplementedException();
}
