namespace VIDA;

/// <summary>Words for telling others about something.</summary>
public partial class TwitterMessageParam
{
    public eTwitterMessageId id;
    public TwitterMessageDetailParam[] detail;

    public eTwitterMessageId Id => id;
    public TwitterMessageDetailParam[] Detail => detail;

    public void Deserialize(JSON_TwitterMessageParam? json)
    {
        if (json == null) return;
        id = (eTwitterMessageId)json.id;
        detail = MasterRows.Each<TwitterMessageDetailParam, JSON_TwitterMessageDetailParam>(
            json.detail, (part, row) => part.Deserialize(row));
    }

    public static void Deserialize(ref TwitterMessageParam[]? ref_params, JSON_TwitterMessageParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row));
}
