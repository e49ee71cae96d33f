namespace VIDA;

public class JSON_AppealGachaMaster
{
    public Fields fields;

    public class Fields : AppealPeriod
    {
        public int flag_new;
    }
}

public class AppealGachaMaster : AppealMaster<AppealGachaMaster, JSON_AppealGachaMaster>
{
    public bool is_new;

    public override void Deserialize(JSON_AppealGachaMaster json)
    {
        Deserialize(json.fields);
        is_new = json.fields.flag_new != 0;
    }
}
