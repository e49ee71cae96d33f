namespace VIDA;

public class JSON_OpenedQuestArchive
{
    public string iname;
    public long begin_at;
    public long end_at;
}

public class JSON_OpenedQuestArchivesListResponse
{
    public JSON_OpenedQuestArchive[] archives;

    /// <summary>From then on another one can be opened for nothing.</summary>
    public int free_end;
}

public class JSON_QuestArchiveOpenResponse
{
    public Json_PlayerData player;
    public Json_Item[] items;
    public JSON_OpenedQuestArchive archive;
    public int free_end;
}
