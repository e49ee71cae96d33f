/*
 * Filters artifacts by tags and orders them by a method given as text. SetSortMethod stores the
 * method, and Sort splits it at the colon and calls the matching SortBy method. These end in
 * comparisons by id and growth, so equal values come in a steady order. The filters parse their
 * tags once into a Tags object and then test each element against it. Sorting takes owned
 * artifacts and bare records alike, through ParamOf.
 */
using System.Globalization;

namespace VIDA;

// Sort methods, such as "SortByStatus:Atk", and filter tags, such as "RARE:4".
public partial class ArtifactListRules
{
    private string? mSortMethod;
    private bool mDescending;

    /// <summary>
    /// The match is exact in case: "RARE:4" with the prefix "RARE:" gives "4", while "rare:4" gives
    /// false and an empty value.
    /// </summary>
    public static bool GetValue(string text, string prefix, out string value)
    {
        bool fits = text.StartsWith(prefix, StringComparison.Ordinal);
        value = fits ? text[prefix.Length..] : "";
        return fits;
    }

    /// <summary>
    /// Favourites are subject to the other tags too; "FAV:" merely removes the rest.
    /// </summary>
    public static List<ArtifactData> FilterArtifacts(List<ArtifactData> artifacts, string[]? tags)
    {
        var wanted = new Tags(tags);
        return artifacts.FindAll(artifact => (artifact.IsFavorite || !wanted.OnlyFavorites)
            && !wanted.Dropped.Contains(artifact.ArtifactParam!.iname) && wanted.Passes(artifact.Rarity, artifact.ArtifactParam.type));
    }

    /// <summary>
    /// Records have no rarity of their own growth, so the initial one counts. "SAME:" and "FAV:"
    /// have no effect here.
    /// </summary>
    public static List<ArtifactParam> FilterKakeraArtifacts(List<ArtifactParam> artifacts, string[]? tags)
    {
        var wanted = new Tags(tags);
        return artifacts.FindAll(param => wanted.Passes(param.rareini, param.type));
    }

    public void SetSortMethod(string? method, bool ascending) => (mSortMethod, mDescending) = (method, !ascending);

    public object[] Sort(IEnumerable<object> elements)
    {
        // Works on a copy, so the caller's collection keeps its order.
        object[] sorted = [.. elements];
        // A method needs its colon even without a key, as in "SortByType:"; otherwise the elements
        // keep their order. The SortBy methods rely on the check for at least one element.
        if (mSortMethod?.Split(':', 2) is [{ Length: > 0 } operation, var key] && sorted.Length > 0)
        {
            switch (operation)
            {
                case nameof(SortByType): sorted = SortByType(sorted); break;
                case nameof(SortByMember): sorted = SortByMember(sorted, key); break;
                case nameof(SortByStatus): sorted = SortByStatus(sorted, key); break;
                default: DebugUtility.LogWarning("SortMethod Not Found: " + operation); break;
            }
        }
        // Turns the whole result round, ties included, and does so even when no method has sorted
        // it.
        if (mDescending) Array.Reverse(sorted);
        return sorted;
    }

    private static object[] SortById(object[] elements) =>
        [.. elements.OrderBy(ParamOf, Comparer<ArtifactParam>.Create(ArtifactCompareExtention.CompareByID))];

    private static object[] SortByType(object[] elements) =>
        [.. elements.OrderBy(ParamOf, Comparer<ArtifactParam>.Create(ArtifactCompareExtention.CompareByTypeAndID)).ThenBy(Growth)];

    private static object[] SortByMember(object[] elements, string key)
    {
        // The property is looked up on the first element's type and used for all, so elements of
        // one call must share a type. Fields aren't found, and values that are no whole number
        // count as 0.
        if (elements[0].GetType().GetProperty(key) is { } property)
            return SortItems(elements, element => int.TryParse($"{property.GetValue(element)}", CultureInfo.InvariantCulture, out int value) ? value : 0);
        DebugUtility.LogWarning("Property Not Found: " + key);
        return elements;
    }

    private static object[] SortByStatus(object[] elements, string key)
    {
        if (key == "") return elements;
        // An unknown status falls back to the order by id, whereas an empty key leaves the order
        // alone.
        if (!Enum.TryParse(key, out ParamTypes kind))
        {
            DebugUtility.LogWarning($"Requested value '{key}' was not found.");
            return SortById(elements);
        }
        // One pair is reused for all elements. That works because OrderBy computes the keys one
        // after another before it compares, and each value is read before the next call.
        BaseStatus add = new(), scale = new();
        return SortItems(elements, element =>
        {
            if (element is ArtifactData artifact) artifact.GetHomePassiveBuffStatus(add, scale, include_all: true);
            else ParamOf(element).GetHomePassiveBuffStatus(add, scale);
            return add[kind];
        });
    }

    private static object[] SortItems(object[] elements, Func<object, int> valueOf) =>
    [
        .. elements.OrderBy(valueOf).ThenBy(ParamOf, Comparer<ArtifactParam>.Create(ArtifactCompareExtention.CompareByID))
            .ThenBy(Growth),
    ];

    /// <summary>
    /// Level first, then experience. Records all get (0, 0) and so stay in the order they had.
    /// </summary>
    private static (int, int) Growth(object element) => element is ArtifactData artifact ? (artifact.Lv, artifact.Exp) : default;

    /// <summary>
    /// Tags of one kind widen the choice, those of different kinds narrow it: "RARE:3" and "RARE:4"
    /// let both rarities pass, and a "TYPE:" tag then limits them to its type.
    /// </summary>
    private sealed class Tags
    {
        private readonly HashSet<int> rarities = [];
        private readonly HashSet<ArtifactTypes> types = [];

        public Tags(string[]? tags)
        {
            foreach (string tag in tags ?? [])
            {
                // A tag with an unknown prefix or a rarity that isn't a number falls through the
                // chain and is ignored.
                if (GetValue(tag, "RARE:", out string text) && int.TryParse(text, CultureInfo.InvariantCulture, out int rarity)) rarities.Add(rarity);
                else if (GetValue(tag, "SAME:", out text)) Dropped.Add(text);
                else if (GetValue(tag, "FAV:", out _)) OnlyFavorites = true;
                else if (!GetValue(tag, "TYPE:", out text)) continue;
                else if (Enum.TryParse(text, ignoreCase: true, out ArtifactTypes type)) types.Add(type);
                else if (GameUtility.IsDebugBuild) DebugUtility.LogError("Unknown element type: " + text);
            }
        }

        public HashSet<string> Dropped { get; } = [];
        public bool OnlyFavorites { get; }

        /// <summary>
        /// An empty set means no limit of that kind.
        /// </summary>
        public bool Passes(int rarity, ArtifactTypes type) => (rarities.Count == 0 || rarities.Contains(rarity)) && (types.Count == 0 || types.Contains(type));
    }
}

public static class ArtifactCompareExtention
{
    /// <summary>
    /// Compares character codes, so the order doesn't change with the player's language.
    /// </summary>
    public static int CompareByID(this ArtifactParam x, ArtifactParam y) => string.CompareOrdinal(x.iname, y.iname);

    public static int CompareByType(this ArtifactParam x, ArtifactParam y) => Math.Sign(x.type - y.type);

    /// <summary>
    /// The id decides only within a type.
    /// </summary>
    public static int CompareByTypeAndID(this ArtifactParam x, ArtifactParam y) => x.type == y.type ? x.CompareByID(y) : x.CompareByType(y);
}
