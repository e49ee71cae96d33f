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

    /// <summary>The second in which it starts doesn't count yet.</summary>
    public override bool IsActive => base.IsActive && start_at < Network.GetServerTime();

    /// <summary>A row whose dates can't be read never counts; the others do.</summary>
    public override void Deserialize(JSON_AppealChargeParam json)
    {
        var row = json.fields;
        (appeal_id, before_img, after_img) = (row.appeal_id, row.before_img_id, row.after_img_id);
        try
        {
            if (!string.IsNullOrEmpty(row.start_at)) start_at = Date(row.start_at);
            if (!string.IsNullOrEmpty(row.end_at)) end_at = Date(row.end_at);
        }
        catch (FormatException e)
        {
            DebugUtility.LogError(e.Message);
        }
    }
}
