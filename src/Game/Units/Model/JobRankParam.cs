namespace VIDA;

/// <summary>One rank of a job: what it costs, the equipment it asks for and the abilities it teaches.</summary>
public partial class JobRankParam
{
    public const int MAX_RANKUP_EQUIPS = 6;

    public int JobChangeCost;
    public string[] JobChangeItems;
    public int[] JobChangeItemNums;
    public int cost;
    public string[] equips;
    public BuffEffect.BuffValues[]? buff_list; // what the worn equipment leaves behind once the rank is passed
    public string[]? learnings;

    public bool Deserialize(JSON_JobRankParam? json)
    {
        if (json == null) return false;
        JobChangeCost = json.chcost;
        JobChangeItems = [json.chitm1, json.chitm2, json.chitm3];
        JobChangeItemNums = [json.chnum1, json.chnum2, json.chnum3];
        cost = json.cost;
        equips = [json.eqid1, json.eqid2, json.eqid3, json.eqid4, json.eqid5, json.eqid6];
        string[] learned = [.. new[] { json.learn1, json.learn2, json.learn3 }.Where(a => !string.IsNullOrEmpty(a))];
        learnings = learned.Length > 0 ? learned : null;
        return true;
    }
}
