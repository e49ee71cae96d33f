namespace VIDA;

public class JSON_AppealEventMaster
{
    public AppealPeriod fields;
}

public class AppealEventMaster : AppealMaster<AppealEventMaster, JSON_AppealEventMaster>
{
    public override void Deserialize(JSON_AppealEventMaster json) => Deserialize(json.fields);
}
