namespace VIDA;

/// <summary>Both kinds of shops that come and go have such rows.</summary>
public class JSON_AppealShopMaster
{
    public Fields fields;

    public class Fields : AppealPeriod
    {
        public int priority;
        public float position_chara, position_text;
    }
}

public class AppealShopMaster : AppealMaster<AppealShopMaster, JSON_AppealShopMaster>
{
    public int priority;

    /// <summary>How far to the right the keeper and the texts stand.</summary>
    public float pos_x_chara, pos_x_text;

    public override void Deserialize(JSON_AppealShopMaster json)
    {
        Deserialize(json.fields);
        (priority, pos_x_chara, pos_x_text) = (json.fields.priority, json.fields.position_chara, json.fields.position_text);
    }
}
