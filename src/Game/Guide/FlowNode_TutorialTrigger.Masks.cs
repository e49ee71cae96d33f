using System.Collections;
using static VIDA.FlowNode_TutorialMask;
using static VIDA.TutorialMask;

namespace VIDA;

// Three moments also tell the masks on the same object where their holes are, whether the trigger fires or not.
public partial class FlowNode_TutorialTrigger
{
    private static SceneBattle? Battle => SceneBattle.Instance.OrNull();

    public void OnFinishCameraUnitFocus(Unit unit, int turn)
    {
        if (TriggerType != TriggerTypes.FinishCameraUnitFocus || Battle is null) return;
        if (Battle.FindUnitController(unit) is { } figure)
            foreach (var mask in Masks(eComponentId.MOVE_UNIT)) InWorld(mask, eActionType.MOVE_UNIT, Foot(figure), SeenSize(CellOf(figure)));
        TriggerIf(CompareUnit(unit, turn));
    }

    public void OnSelectDirectionStart(Unit unit, int turn)
    {
        if (TriggerType != TriggerTypes.UnitSelectDirection) return;
        if (Battle?.FindUnitController(unit) is { } figure &&
            Objects.All<DirectionArrow>().FirstOrDefault(static arrow => arrow.Direction == EUnitDirection.PositiveX) is { } arrow)
            foreach (var mask in Masks(eComponentId.SELECT_DIR)) InWorld(mask, eActionType.SELECT_DIR, arrow.Transform.Position, SeenSize(CellOf(figure)));
        TriggerIf(CompareUnit(unit, turn));
    }

    /// <summary>Fires only if there is a mask for the target.</summary>
    public void OnHotTargetsChange(Unit unit, Unit target, int turn)
    {
        if (TriggerType != TriggerTypes.HotTargetsChange || Battle is null) return;
        var figure = Battle.FindUnitController(target);
        foreach (var mask in this.GetAll<FlowNode_TutorialMask>())
        {
            if (mask.ComponentId != eComponentId.ATTACK_TARGET_DESC)
            {
                OverCommands(mask);
                continue;
            }
            if (figure is not null)
            {
                var size = SeenSize([.. CellOf(figure), Foot(figure) + Vector3.UnitY * figure.Height]);
                InWorld(mask, eActionType.ATTACK_TARGET_DESC, figure.CenterPosition + Vector3.UnitX * iVal1, size * new Vector2(1, 1.5f));
            }
            TriggerIf(CompareUnit(unit, turn));
        }
    }

    private static void InWorld(FlowNode_TutorialMask mask, eActionType action, Vector3 position, Vector2 size)
    {
        mask.Setup(action, position, isWorld2Screen: true);
        mask.SetupMaskSize(size);
    }

    /// <summary>One hole round all these buttons.</summary>
    private static void Over(FlowNode_TutorialMask mask, eActionType action, IEnumerable<GameObject?> buttons, string? textID = null)
    {
        RectTransform[] rects = [.. buttons.Select(static button => button.OrNull()?.Transform).OfType<RectTransform>()];
        Vector3[] corners = [.. rects.SelectMany(static button => new[] { button.ToWorld(new(button.Rect.Min, 0)), button.ToWorld(new(button.Rect.Max, 0)) })];
        if (corners.Length == 0) return;
        var (min, max) = (corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max));
        mask.Setup(action, (min + max) / 2, isWorld2Screen: false, textID is null ? null : LocalizedText.Get(textID));
        mask.SetupMaskSize((max - min).AsVector2());
        mask.Light(rects);
    }

    /// <summary>Also lights the plates that say what the blow will do.</summary>
    private static void OverForecast(FlowNode_TutorialMask mask, FlowNode_BattleUI ui, GameObject? confirm)
    {
        Over(mask, eActionType.EXEC_NORMAL_ATTACK, [confirm]);
        if (confirm is not null && ui is { TargetMain: { } acting, TargetSub: { } target })
            mask.Light([(RectTransform)confirm.Transform], [(RectTransform)acting.Transform, (RectTransform)target.Transform]);
    }

    private static Vector2 SeenSize(Vector3[] points)
    {
        if (Camera.Main is not { } camera) return default;
        Vector3[] seen = [.. points.Select(camera.ToScreen)];
        return (seen.Aggregate(Vector3.Max) - seen.Aggregate(Vector3.Min)).AsVector2();
    }

    private static IEnumerator OverFirstSkill(FlowNode_TutorialMask mask)
    {
        while (FirstSkill() is not { Rect: { Width: > 0, Height: > 0 } }) yield return null;
        Over(mask, eActionType.SELECT_SKILL, [FirstSkill()!.GameObject]);

        static RectTransform? FirstSkill() => Battle?.BattleUI?.SkillWindow is { Enabled: true } window ? window.GetSkillObjectTransform(0) : null;
    }

    private void OverCommands(FlowNode_TutorialMask mask)
    {
        if (mask.ComponentId == eComponentId.SELECT_SKILL) mask.StartTask(OverFirstSkill(mask));
        if (Battle?.BattleUI is not { CommandWindow: { } commands } ui) return;
        switch (mask.ComponentId)
        {
            case eComponentId.NORMAL_ATTACK_DESC: Over(mask, eActionType.NORMAL_ATTACK_DESC, [commands.AttackButton], "sys.TUTORIAL_NORMAL_ATTACK"); break;
            case eComponentId.ABILITY_DESC: Over(mask, eActionType.ABILITY_DESC, commands.AbilityButtons, "sys.TUTORIAL_ABILITY"); break;
            case eComponentId.TAP_NORMAL_ATTACK: Over(mask, eActionType.TAP_NORMAL_ATTACK, [commands.AttackButton]); break;
            case eComponentId.EXEC_NORMAL_ATTACK: OverForecast(mask, ui, commands.OKButton); break;
            case eComponentId.TAP_ABILITY: Over(mask, eActionType.TAP_ABILITY, [commands.AbilityButtons.ElementAtOrDefault(1)]); break;
        }
    }

    private IEnumerable<FlowNode_TutorialMask> Masks(eComponentId id) => this.GetAll<FlowNode_TutorialMask>().Where(mask => mask.ComponentId == id);

    private Vector3 Foot(UnitController figure) => figure.CenterPosition + new Vector3(iVal1, -figure.Height / 2, 0);

    private Vector3[] CellOf(UnitController figure)
    {
        var foot = Foot(figure);
        return [foot + new Vector3(-0.5f, 0, -0.5f), foot + new Vector3(-0.5f, 0, 0.5f), foot + new Vector3(0.5f, 0, 0.5f), foot + new Vector3(0.5f, 0, -0.5f)];
    }
}
