/*
 * Draws the weathers of a quest and the clock of the next change. Deserialize fills the lists and
 * clock limits, and WeatherData then asks for a start weather, a follower or a clock. Without a
 * random source the answers are fixed: the first ID and the shortest wait.
 */
using Jx;

namespace VIDA;

/// <summary>The weathers of a quest: with which it begins, which may follow, and how long each stays.</summary>
public partial class WeatherSetParam
{
    public string localizedNameID;
    private string mIname;
    private string mName;
    private List<string> mStartWeatherIdLists = [];
    private List<int> mStartWeatherRateLists = [];
    private int mChangeClockMin;
    private int mChangeClockMax;
    private List<string> mChangeWeatherIdLists = [];
    private List<int> mChangeWeatherRateLists = [];

    public string Iname => mIname;
    public string Name => mName;
    public List<string> StartWeatherIdLists => mStartWeatherIdLists;
    public List<int> StartWeatherRateLists => mStartWeatherRateLists;
    public int ChangeClockMin => mChangeClockMin;
    public int ChangeClockMax => mChangeClockMax;
    public List<string> ChangeWeatherIdLists => mChangeWeatherIdLists;
    public List<int> ChangeWeatherRateLists => mChangeWeatherRateLists;

    public void Deserialize(string language, JSON_WeatherSetParam json)
    {
        Deserialize(json);
        localizedNameID = typeof(WeatherSetParam).GenerateLocalizedID(mIname, "NAME");
        mName = MasterText.Get(language, localizedNameID);
    }

    /// <summary>
    /// The row must not be null. An upper clock limit below the lower one is raised to it, so the
    /// span in GetNextChangeClock is at least 1.
    /// </summary>
    public void Deserialize(JSON_WeatherSetParam json)
    {
        (mIname, mName) = (json.iname, json.name);
        (mStartWeatherIdLists, mStartWeatherRateLists) = ([.. json.st_wth ?? []], [.. json.st_rate ?? []]);
        (mChangeClockMin, mChangeClockMax) = (json.ch_cl_min, Math.Max(json.ch_cl_max, json.ch_cl_min));
        (mChangeWeatherIdLists, mChangeWeatherRateLists) = ([.. json.ch_wth ?? []], [.. json.ch_rate ?? []]);
    }

    public string? GetStartWeather(RandXorshift? rand = null) => Draw(mStartWeatherIdLists, mStartWeatherRateLists, rand);
    public string? GetChangeWeather(RandXorshift? rand = null) => Draw(mChangeWeatherIdLists, mChangeWeatherRateLists, rand);

    /// <summary>When the weather changes next; 0 if never.</summary>
    public int GetNextChangeClock(int now_clock, RandXorshift? rand = null)
    {
        if (mChangeClockMin == 0 || mChangeClockMax == 0) return 0;
        // Both limits count: 5 and 8 give a span of 4, so from clock 100 the change comes at 105
        // to 108.
        uint span = (uint)(mChangeClockMax - mChangeClockMin + 1);
        // With a span of 1 there is nothing to draw, and rand isn't advanced.
        return now_clock + mChangeClockMin + (rand is null || span < 2 ? 0 : (int)(rand.Get() % span));
    }

    private static string? Draw(List<string> ids, List<int> rates, RandXorshift? rand)
    {
        if (ids.Count == 0) return null;
        if (rand is null) return ids[0];
        int drawn = (int)(rand.Get() % 100), sum = 0;
        // Adds up the rates until they pass the number drawn, 0 to 99: with 30, 50 and 20, a 29
        // gives index 0, a 30 gives 1 and an 80 gives 2.
        int index = rates.FindIndex(rate => (sum += rate) > drawn);
        // Rates that add up to less than 100 can leave no match, and then the first ID is taken.
        return ids[index >= 0 && index < ids.Count ? index : 0];
    }
}
