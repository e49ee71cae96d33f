/*
 * Puts the limits of a quest, its note, map effect and weather into localized lines for the
 * player. Describe does the work for both conditions: it goes through the limits in a fixed order,
 * and its local functions add to one shared list, leaving out a limit that isn't set. Nothing is
 * tested against a unit here, so a limit added to the entry check needs its line in Describe too.
 */
namespace VIDA;

// The rules of a quest as lines for the player.
public partial class QuestParam
{
    /// <param name="titled">Each line says what it is about.</param>
    public List<string> GetEntryQuestConditions(bool titled = true, bool includeUnitLv = true, bool includeUnits = true) =>
        Describe(EntryCondition, titled, includeUnitLv, includeUnits);

    public List<string> GetEntryQuestConditionsCh(bool titled = true, bool includeUnitLv = true, bool includeUnits = true) =>
        Describe(EntryConditionCh, titled, includeUnitLv, includeUnits);

    /// <summary>What is good to know before setting out, for quests that have something of the kind.</summary>
    public List<string> GetNote()
    {
        // The lookup itself reports whether the text exists, so a quest without one gives an empty
        // list and not a bare heading.
        string note = LocalizedText.Get("quest_info." + iname, out bool isThere);
        return isThere ? [Text("COND_DETAIL") + note] : [];
    }

    /// <summary>What lies on the ground and in the air.</summary>
    public List<string> GetAddQuestInfo(bool is_inc_title = true)
    {
        var lines = new List<string>();
        // May be asked before the game is up; then there is nothing to tell.
        if (GameManager.GetInstanceIfInitialized() is not { } game) return lines;
        if (game.GetMapEffectParam(MapEffectId) is { } effect)
            lines.Add((is_inc_title ? Text("COND_MAP_EFFECT") : "") + Text("COND_MAP_EFFECT_HEAD") + effect.Name + Text("COND_MAP_EFFECT_BOTTOM"));
        // Returns the list and not an empty one, as the map effect may already be in it.
        if (game.GetWeatherSetParam(WeatherSetId) is not { } set) return lines;
        // Weather at the start comes before weather that follows. Ids without data fall out at
        // OfType, and a name in both lists is shown once.
        string[] names = [.. set.StartWeatherIdLists.Concat(set.ChangeWeatherIdLists).Select(game.MasterParam.GetWeatherParam)
            .OfType<WeatherParam>().Select(static weather => weather.Name).Distinct()];
        if (names.Length > 0)
            lines.Add((is_inc_title ? Text("COND_WEATHER") : "") + Text("COND_WEATHER_HEAD") + string.Join(Text("COND_WEATHER_SEP"), names) + Text("COND_WEATHER_BOTTOM"));
        return lines;
    }

    private List<string> Describe(QuestCondParam? limits, bool titled, bool includeUnitLv, bool includeUnits)
    {
        var (lines, master) = (new List<string>(), GameManager.Instance.MasterParam);
        if (limits is not null)
        {
            if (limits.is_not_solo) lines.Add(Text("COND_NOT_SORO"));
            Levels(limits.plvmin, limits.plvmax, master.GetPlayerLevelCap(), "COND_PLV", "sys.PLV");
            if (includeUnitLv) Levels(limits.ulvmin, limits.ulvmax, master.GetUnitMaxLevel(), "COND_ULV", "sys.ULV");
        }
        // Stands outside the check for null because a quest without a condition can still name
        // units through its fixed party.
        if (includeUnits)
            Names("COND_UNIT", " ", UnitsToShow(limits).Select(master.FindUnitParam).OfType<UnitParam>().Select(static unit => unit.name));
        if (limits is null) return lines;

        // Jobs unknown to the master data are dropped before their names are read.
        Names("COND_JOB", " ", (limits.job ?? []).Where(master.mJobParamDict.ContainsKey).Select(job => master.GetJobParam(job).name));
        if (limits.jobset.Contains(1))
        {
            // Places count from 1 for the player: 0, 1, 1 becomes "2, 3".
            string numbers = string.Join(", ", limits.jobset.Select(static (on, i) => on != 0 ? i + 1 : 0).Where(static number => number > 0));
            lines.Add(Title("COND_JOBINDEX") + LocalizedText.Get("sys.PARTYEDITOR_COND_JOBINDEX_VALUE", numbers));
        }
        Stars(limits.rmin, limits.rmax, "COND_RARITY");
        Stars(limits.rmin_ini, limits.rmax_ini, "COND_RARITY_INI");
        // Starts at 1, so element 0 is never named. With 0, 1, 0, 1 the elements 1 and 3 are
        // listed.
        if (limits.isElemLimit)
            Names("COND_ELEM", "", Enumerable.Range(1, limits.elem.Length - 1).Where(i => limits.elem[i] != 0).Select(static i => LocalizedText.Get("sys.UNIT_ELEMENT_" + i)));
        if (limits.birth is { Length: > 0 } places)
            lines.Add(Title("COND_BIRTH") + " " + string.Join(", ", places.Select(GameUtility.GetLocalizedBirthplace)));
        if (limits.sex != ESex.Unknown && LocalizedText.Get("sys.SEX_" + (int)limits.sex) is { Length: > 0 } sex) lines.Add(Title("COND_SEX") + sex);
        Sizes(limits.hmin, limits.hmax, "COND_HEIGHT", "sys.CM_HEIGHT");
        Sizes(limits.wmin, limits.wmax, "COND_WEIGHT", "sys.KG_WEIGHT");
        return lines;

        string Title(string key) => titled ? Text(key) : "";

        void Names(string key, string gap, IEnumerable<string> names)
        {
            // No names, no line, so that a heading never stands alone.
            string all = string.Join(", ", names.Distinct());
            if (all.Length > 0) lines.Add((titled ? Text(key) + gap : "") + all);
        }

        void Levels(int least, int most, int cap, string title, string unit)
        {
            if (least <= 0 && most <= 0) return;
            string sign = titled ? "" : LocalizedText.Get(unit);
            // A limit above what can be reached is shown as the cap: 0 to 999 under a cap of 200
            // reads 1 to 200. A most of 0 stays 0 and leaves the span open at the top.
            most = Math.Min(most, cap);
            lines.Add(Title(title) + Span(sign + Math.Max(least, 1), most > 0 ? sign + most : ""));
        }

        void Stars(int least, int most, string title)
        {
            if (least <= 0 && most <= 0) return;
            // The star keys count from 0, the limits from 1: 3 to 5 uses keys 2 and 4. An open
            // lower end shows the lowest star, and equal ends give one star instead of a span.
            var (low, high) = (Star(Math.Max(least - 1, 0)), most > 0 ? Star(most - 1) : "");
            lines.Add(Title(title) + (low == high ? low : Span(low, high)));
        }

        void Sizes(int least, int most, string title, string unit)
        {
            if (least <= 0 && most <= 0) return;
            // Unlike levels and stars, a size without a lower limit stays open below, since no
            // smallest size is given to show.
            lines.Add(Title(title) + Span(least > 0 ? least + LocalizedText.Get(unit) : "", most > 0 ? most + LocalizedText.Get(unit) : ""));
        }
    }

    private IEnumerable<string?> UnitsToShow(QuestCondParam? limits)
    {
        // A Limited party goes by the list in the condition, even if the quest has a party of its
        // own.
        if (limits?.party_type == PartyCondType.Limited || questParty is null) return limits?.unit ?? [];
        var slots = questParty.GetMainSubSlots();
        // One free slot means that other units can come too, so no names are given. Otherwise
        // slots from Forced upward count, which relies on the order of PartySlotType.
        return slots.Any(static slot => slot.Type == PartySlotType.Free) ? [] : slots.Where(static slot => slot.Type >= PartySlotType.Forced).Select(static slot => slot.Unit);
    }

    /// <summary>A limit may be open at one end.</summary>
    private static string Span(string least, string most) =>
        most.Length == 0 ? LocalizedText.Get("sys.SPAN_FROM", least) : least.Length == 0 ? LocalizedText.Get("sys.SPAN_TO", most) : least + LocalizedText.Get("sys.TILDE") + most;

    private static string Star(int rarity) => LocalizedText.Get("sys.RARITY_STAR_" + rarity);

    private static string Text(string key) => LocalizedText.Get("sys.PARTYEDITOR_" + key);
}
