using System.Collections;

namespace VIDA;

// Each unit on the map gets its figure.
public partial class SceneBattle
{
    private IEnumerator Populate(bool resumed)
    {
        foreach (var unit in Core.Units.Where(unit => IsShown(unit, resumed)).ToArray())
        {
            AddFigure(unit);
            yield return null; // all at once would hold the frame up
        }
        while (true)
        {
            mLoadProgress_Animation = mTacticsUnits.Count > 0 ? mTacticsUnits.Average(static figure => figure.LoadProgress) : 1;
            UpdateLoadProgress();
            if (mTacticsUnits.TrueForAll(static figure => figure.IsLoadedPartially)) break;
            yield return null;
        }
        foreach (var figure in mTacticsUnits)
            if (figure.Unit is { IsBreakObj: true }) yield return LoadDamageStages(figure);
    }

    private static bool IsShown(Unit unit, bool resumed)
    {
        if (!unit.IsEntry || unit.IsSub) return false;
        bool fresh = !resumed;
        if (fresh && unit.IsUnitFlag(EUnitFlag.IsDynamicTransform)) return false;
        if (unit.IsDead && (!unit.IsGimmick || unit.IsBreakObj) && !(fresh && unit.IsUnitFlag(EUnitFlag.UnitTransformed))) return false;
        return !(fresh && unit.IsUnitFlag(EUnitFlag.Reinforcement) && !unit.IsUnitFlag(EUnitFlag.InfinitySpawn));
    }

    private void AddFigure(Unit unit)
    {
        var figure = new GameObject(unit.UnitName ?? "").Add<TacticsUnitController>();
        figure.SetupUnit(unit);
        figure.KeepUnitHidden = true;
        figure.InitHPGauge(OverlayCanvas, GetGaugeTemplateFor(unit));
        MarkOwner(figure, unit);
        MarkChief(figure);
        unit.LoadBattleVoice();
        figure.Transform.SetParent(mTacticsSceneRoot!.Transform);
        figure.Transform.Position = CalcGridCenter(Core.GetUnitGridPosition(unit));
        mTacticsUnits.Add(figure);
    }

    /// <summary>Among others that look alike, shows whose fall wins the battle.</summary>
    private void MarkChief(TacticsUnitController figure)
    {
        if (IsChief(figure.Unit!)) Copy(mChiefMark).OrNull()?.Transform.SetParent(figure.HPGaugeTransform, keepWorld: false);
    }

    private static bool IsChief(Unit unit) => unit is { IsRaidBoss: false, Side: EUnitSide.Enemy, EventTrigger.EventType: EEventType.Win };

    /// <summary>A thing that breaks has a model for each stage of damage.</summary>
    private static IEnumerator LoadDamageStages(TacticsUnitController figure)
    {
        for (int i = 1; i < figure.Unit!.UnitParam.search; i++)
            if (figure.LoadAddModels(i))
                while (figure.IsLoading) yield return null;
        figure.ReflectDispModel();
    }

    private static void ShowFirst(TacticsUnitController figure, bool resumed)
    {
        var unit = figure.Unit!;
        bool shown = true;
        if (resumed)
        {
            if (unit.IsGimmick)
            {
                if (unit.IsDisableGimmick()) figure.GameObject.SetActive(false);
            }
            else
            {
                figure.UpdateBadStatus();
                if (unit.CastSkill is { CastType: ECastTypes.Jump })
                {
                    figure.SetCastJump();
                    shown = false;
                }
                else if (unit.CastSkill is not null) figure.ChargeIcon?.Open();
            }
            figure.UpdateShields(true, true);
        }
        figure.SetVisible(shown);
        figure.ShowHPGauge(false);
    }
}
