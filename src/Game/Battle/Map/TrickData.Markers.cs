/*
 * Keeps the marker objects of traps in a static dictionary, in step with mTrickDataLists. Both
 * UpdateMarker overloads first drop the markers of traps that left the list, then let Place add
 * the missing ones. They differ in where position, parent and templates come from: the running
 * battle or the caller.
 */
namespace VIDA;

/// <summary>The things that show traps on the map.</summary>
public partial class TrickData
{
    private static readonly Dictionary<TrickData, GameObject> mTrickMarkerLists = [];

    public static void UpdateMarker()
    {
        DropMarkers(trick => mTrickDataLists.Contains(trick));
        AddMarker();
    }

    public static void AddMarker()
    {
        if (SceneBattle.Instance.OrNull() is not { CurrentScene: { } map, Battle: not null } scene) return;
        Place(scene.CalcGridCenter, map.Transform, scene.mTrickMarkerDics, scene.mTrickMarker);
    }

    /// <summary>The same for a map that is shown without a battle.</summary>
    public static void UpdateMarker(Transform? parent, Dictionary<string, GameObject?> markers, GameObject? base_marker)
    {
        DropMarkers(trick => mTrickDataLists.Contains(trick));
        Place(static (x, y) => new Vector3(x + 0.5f, GameUtility.CalcHeight(x + 0.5f, y + 0.5f), y + 0.5f), parent, markers, base_marker);
    }

    /// <summary>Takes the marker of a trap away that is gone.</summary>
    public static bool CheckRemoveMarker(TrickData trick)
    {
        // False also when the trap is still listed or had no marker.
        if (mTrickDataLists.Contains(trick) || !mTrickMarkerLists.Remove(trick, out var marker)) return false;
        Objects.Destroy(marker);
        return true;
    }

    private static void DropMarkers(Predicate<TrickData> stays)
    {
        // ToArray ends the search before entries are removed from the dictionary it reads.
        foreach (var (trick, marker) in mTrickMarkerLists.Where(entry => !stays(entry.Key)).ToArray())
        {
            Objects.Destroy(marker);
            mTrickMarkerLists.Remove(trick);
        }
    }

    private static void Place(Func<int, int, Vector3> position, Transform? parent, Dictionary<string, GameObject?> markers, GameObject? common)
    {
        foreach (var trick in mTrickDataLists)
        {
            if (!trick.mValid || mTrickMarkerLists.ContainsKey(trick) || !trick.IsVisualized()) continue;
            // Clears the trap's own cell only, so a cell shows one marker. If A and B share a cell
            // and both get this far, B, later in the list, replaces A.
            DropMarkers(other => other.mGridX != trick.mGridX || other.mGridY != trick.mGridY);
            // A name that is empty, unknown or without an object falls back to the common
            // template.
            var template = string.IsNullOrEmpty(trick.TrickParam.MarkerName) ? common : markers.GetValueOrDefault(trick.TrickParam.MarkerName) ?? common;
            if (!template) continue;
            var marker = Objects.Copy(template!);
            marker.Transform.SetParent(parent, false);
            marker.Transform.Position = position(trick.mGridX, trick.mGridY);
            mTrickMarkerLists[trick] = marker;
        }
    }
}
