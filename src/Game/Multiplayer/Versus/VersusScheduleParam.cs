namespace VIDA;

/// <summary>A season of the versus tower.</summary>
public class VersusScheduleParam
{
    public string tower_iname;
    public string iname;
    public string begin_at;
    public string end_at;
    public string gift_begin_at;
    public string gift_end_at;

    // Begin and end of the season, then of its gifts. Behind one that can't be read, all stay at the earliest date.
    private readonly DateTime[] mDates = new DateTime[4];

    public DateTime BeginDate => mDates[0];
    public DateTime EndDate => mDates[1];
    public DateTime GiftBeginDate => mDates[2];
    public DateTime GiftEndDate => mDates[3];
    public bool IsOpen => BeginDate < TimeManager.ServerTime && TimeManager.ServerTime < EndDate;
    public bool IsGift => GiftBeginDate < TimeManager.ServerTime && TimeManager.ServerTime < GiftEndDate;

    public void Deserialize(JSON_VersusSchedule json)
    {
        (tower_iname, iname) = (json.tower_iname, json.iname);
        begin_at = json.begin_at;
        end_at = json.end_at;
        gift_begin_at = json.gift_begin_at;
        gift_end_at = json.gift_end_at;
        foreach (var (index, text) in new[] { begin_at, end_at, gift_begin_at, gift_end_at }.Index())
        {
            if (MasterDate.TryParse(text, out mDates[index])) continue;
            DebugUtility.Log($"String '{text}' was not recognized as a valid DateTime.");
            return;
        }
    }
}
