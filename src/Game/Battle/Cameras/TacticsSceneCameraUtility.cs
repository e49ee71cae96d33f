/*
 * Builds the run-time state of a map's hidden groups and edits the lists of objects behind them.
 */
namespace VIDA;

public static class TacticsSceneCameraUtility
{
    /// <summary>
    /// Neither the groups nor the gobjs of any group may be null. Renderers are gathered once here,
    /// so a later Remove does not change them, while min and max stay shared through data.
    /// </summary>
    public static void Create(TacticsSceneCamera.AllRangeObj state, TacticsSceneCamera.AllRange range)
    {
        state.data = range;
        state.groups = Array.ConvertAll(range.groups!, static group => new TacticsSceneCamera.AllRangeObj.GroupObj
        {
            data = group,
            renders = TacticsSceneCamera.GetRenderSets(group.gobjs!),
        });
    }

    /// <summary>The first group that an object belongs to.</summary>
    public static TacticsSceneCamera.AllRange.Group? GetGroup(TacticsSceneCamera.AllRange range, GameObject o) =>
        range.groups is null ? null : Array.Find(range.groups, group => HasObject(group, o));

    public static bool HasObject(TacticsSceneCamera.AllRange.Group group, GameObject o) => group.gobjs?.Contains(o) == true;

    public static void Remove(TacticsSceneCamera.AllRange.Group group, GameObject o)
    {
        if (group.gobjs is null) return;
        var left = group.gobjs.ToList();
        // Takes out the first match only; an object not in the list changes nothing.
        left.Remove(o);
        group.gobjs = [.. left];
    }
}
