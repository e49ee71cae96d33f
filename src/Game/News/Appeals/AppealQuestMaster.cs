namespace VIDA;

public class JSON_AppealQuestMaster
{
    public Fields fields;

    public class Fields : AppealPeriod
    {
        public int type;
    }
}

public class AppealQuestMaster : AppealMaster<AppealQuestMaster, JSON_AppealQuestMaster>
{
    /// <summary>One of the pictures, the first of them, or the balloon.</summary>
    public int type;

    public override void Deserialize(JSON_AppealQuestMaster json)
    {
        Deserialize(json.fields);
        type = json.fields.type;
    }
}
