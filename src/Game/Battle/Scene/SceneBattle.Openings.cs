namespace VIDA;

// Whoever acts or is hit has to be seen: ground and things that hide most of them open up. People thin out as a whole, and only if they hide somebody who is hit
// altogether: a hole in them would smear their faces.
public partial class SceneBattle
{
    /// <summary>As many as the map's shader knows.</summary>
    private const int MostOpenings = 8;

    /// <summary>How far an opening reaches beyond head and feet.</summary>
    private const float Margin = 0.35f;

    /// <summary>What is left of somebody who hides a victim.</summary>
    private const float ThinnedOut = 0.5f;

    private readonly Dictionary<TacticsUnitController, float> mOpenings = [];

    /// <summary>A skill is played on the map, so all whom it concerns have to be seen.</summary>
    internal bool mIsSkillOnMap;

    internal void LayoutOpenings(Camera cam)
    {
        foreach (var figure in mTacticsUnits)
        {
            if (!figure) continue;
            float share = mOpenings.GetValueOrDefault(figure);
            float goal = MustBeSeen(figure) && IsHidden(figure, cam, isOpen: share > 0) ? 1 : 0;
            mOpenings[figure] = Nearer(share, goal);
            figure.mDensity = Nearer(figure.mDensity, HidesAVictim(figure, cam) ? ThinnedOut : 1);
        }
        var places = mOpenings.Where(static opening => opening.Key && opening.Value > 0).Take(MostOpenings)
            .Select(static opening => new Vector4(opening.Key.CenterPosition, (opening.Key.Height / 2 + Margin) * opening.Value));
        Shader.Globals.SetVectors(Shader.Names.Openings, [.. places, .. new Vector4[MostOpenings]]);

        static float Nearer(float now, float goal) => now + Math.Clamp(goal - now, -Clock.Delta * 4, Clock.Delta * 4);
    }

    // In a close-up nothing stands before anybody.
    private bool MustBeSeen(TacticsUnitController figure) => !IsInCloseUp && figure.IsVisible &&
        (mIsSkillOnMap && mUnitsInBattle.Contains(figure) || mBattle is { } battle && battle.CurrentUnit == figure.Unit && battle.GetQuestResult() == BattleCore.QuestResult.Pending);

    /// <summary>Whether somebody who is hit stands right behind a figure that isn't, from head to waist.</summary>
    private bool HidesAVictim(TacticsUnitController figure, Camera cam) => mIsSkillOnMap && !IsInCloseUp && mUnitsInBattle.IndexOf(figure) <= 0 &&
        mUnitsInBattle.Skip(1).Any(victim => victim && victim != figure &&
            Array.TrueForAll([WaistHeight, HeadHeight], height => MeetsAt(cam.Transform.Position, OnBody(victim, height), figure) < 1));

    /// <summary>Whether less than half of a figure is seen. What has opened closes again only once nearly all of it is.</summary>
    private static bool IsHidden(TacticsUnitController figure, Camera cam, bool isOpen)
    {
        var (middle, aside, up) = (figure.CenterPosition, cam.Transform.Right * 0.25f, Vector3.UnitY * figure.Height * 0.4f);
        Vector3[] parts = [middle, middle + up, middle - up, middle + aside, middle - aside];
        return parts.Count(part => Physics.IsHidden(cam.Transform.Position, part)) >= (isOpen ? 2 : 3);
    }
}
