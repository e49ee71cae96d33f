namespace VIDA;

public class JSON_AppealChargeParam
{
    public Fields fields;

    public class Fields : AppealPeriod
    {
        public string before_img_id, after_img_id;
    }
}

/// <summary>What invites to a first purchase, and shows the present that came of it.</summary>
public class AppealChargeParam : AppealMaster<AppealChargeParam, JSON_AppealChargeParam>
{
    public string before_img = "", after_img = "";

    public override void Deserialize(JSON_AppealChargeParam json)
    {
        Deserialize(json.fields);
        (before_img, after_img) = (json.fields.before_img_id, json.fields.after_img_id);
    }
}
