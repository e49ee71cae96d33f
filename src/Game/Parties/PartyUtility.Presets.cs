using System.Text.Json;
using static VIDA.PartyWindow2;

namespace VIDA;

// The teams that the player keeps on the device, by kind of party screen.
public static partial class PartyUtility
{
    private const string CircledNumbers = "①②③④⑤⑥⑦⑧⑨";

    /// <summary>The setting that holds the teams of a kind. Event quests that bind places have teams of their own.</summary>
    public static string GetCurrentTeamID(EditPartyTypes type, bool containForced) =>
        PlayerPrefsUtility.PARTY_TEAM_PREFIX + type.ToString().ToUpperInvariant() +
        (type == EditPartyTypes.Event && containForced ? PlayerPrefsUtility.PARTY_TEAM_SUFFIX : "");

    public static string CreateDefaultPartyNameFromIndex(int index) => LocalizedText.Get("sys.TEAMNAME", index + 1);

    public static string CreateOrdealPartyNameFromIndex(int index) =>
        LocalizedText.Get("sys.TEAMNAME", CircledNumbers[(uint)index < (uint)CircledNumbers.Length ? index : 0]);

    internal static string NameOf(EditPartyTypes type, int index) =>
        type == EditPartyTypes.Ordeal ? CreateOrdealPartyNameFromIndex(index) : CreateDefaultPartyNameFromIndex(index);

    /// <param name="slots">Whoever a quest binds to a place is not kept in the current team.</param>
    public static void SaveTeamPresets(EditPartyTypes type, int teamIndex, List<PartyEditData> teams, bool containsNotFree, List<PartySlotData>? slots = null, bool isSave = true)
    {
        if ((uint)teamIndex >= (uint)teams.Count) return;
        int size = teams[teamIndex].PartyData.MAX_UNIT;
        var settings = new JSON_TeamSettings
        {
            n = teamIndex,
            t = [.. teams.Select((team, i) => new JSON_Team
            {
                name = IsNamed(team, i) ? team.Name : "",
                u = [.. Enumerable.Range(0, size).Select(slot => IsBound(i, slot) ? 0 : team.Units.ElementAtOrDefault(slot)?.UniqueID ?? 0)],
            })],
        };
        string text = RecordJson.Write(settings);
        DebugUtility.Log(text);
        PlayerPrefsUtility.SetString(GetCurrentTeamID(type, containsNotFree), text, isSave);

        bool IsBound(int team, int slot) => team == teamIndex && slots?.ElementAtOrDefault(slot)?.Type == PartySlotType.Forced;
    }

    public static List<PartyEditData>? LoadTeamPresets(PlayerPartyTypes type, out int lastSelectionIndex, bool containsNotFree = false) =>
        LoadTeamPresets(type.ToEditPartyType(), out lastSelectionIndex, containsNotFree);

    /// <summary>Nothing when the player has kept none. Teams before one that can't be read still count.</summary>
    public static List<PartyEditData>? LoadTeamPresets(EditPartyTypes type, out int lastSelectionIndex, bool containsNotFree = false)
    {
        lastSelectionIndex = -1;
        string key = GetCurrentTeamID(type, containsNotFree);
        if (!PlayerPrefsUtility.HasKey(key)) return null;
        var party = Player.FindPartyOfType(type.ToPlayerPartyType());
        string text = PlayerPrefsUtility.GetString(key);
        DebugUtility.Log(text);
        var teams = new List<PartyEditData>();
        try
        {
            var settings = RecordJson.Read<JSON_TeamSettings>(text);
            foreach (var team in settings.t ?? throw new JsonException("There are no teams."))
            {
                var units = (team?.u ?? throw new JsonException("A team has no units.")).Take(party.MAX_UNIT)
                    .Select(static id => id == 0 ? null : Player.FindUnitDataByUniqueID(id));
                string name = string.IsNullOrEmpty(team.name) || IsKeptByEarlierVersions(team.name, teams.Count) ? NameOf(type, teams.Count) : team.name;
                teams.Add(new PartyEditData([.. units], name, party));
            }
            lastSelectionIndex = settings.n;
        }
        catch (JsonException e)
        {
            DebugUtility.LogException(e);
        }
        return teams;
    }

    // The game's own names aren't kept, so they follow the language.
    private static bool IsNamed(PartyEditData team, int index) => team.Name != CreateDefaultPartyNameFromIndex(index) && team.Name != CreateOrdealPartyNameFromIndex(index);

    // They kept the English name as if the player had chosen it. Its number is the place's own.
    private static bool IsKeptByEarlierVersions(string name, int index) =>
        name.Length == "Party 1".Length && name.StartsWith("Party ", StringComparison.Ordinal) && (int)char.GetNumericValue(name[^1]) == index + 1;

    public class JSON_TeamSettings
    {
        public int n;
        public JSON_Team[]? t;
    }

    public class JSON_Team
    {
        public string name;
        public long[]? u;
    }
}
