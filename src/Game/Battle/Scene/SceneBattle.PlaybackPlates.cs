namespace VIDA;

// Banners, auras, and who is drawn with most care.
public partial class SceneBattle
{
    public void ShowSkillNamePlate(Unit unit, SkillData? skill, string skill_name, float speed)
    {
        if (skill is null) ShowSkillNamePlate(skill_name, unit.Side, speed);
        else OpenPlate(skill.Name, unit.Side, skill.ElementType, skill.AttackDetailType, skill.AttackType, speed);
    }

    public void ShowSkillNamePlate(string skill_name, EUnitSide side, float speed) =>
        OpenPlate(skill_name, side, EElement.None, AttackDetailTypes.None, AttackTypes.None, speed);

    /// <summary>Tells in passing what somebody begins, since it goes off only later.</summary>
    private void TellCast(Unit unit)
    {
        const float LongEnough = 2;
        if (unit.CastSkill is not { } skill) return;
        bool mayWalk = unit.IsControl && !Battle!.IsAutoBattle && !unit.IsCommandFlag(EUnitCommandFlag.Move);
        OpenPlate(LocalizedText.Get(mayWalk && unit.IsCastTiedToPlace ? "quest.TELOP_CAST_HERE" : "quest.TELOP_CAST", skill.Name), unit.Side, skill.ElementType, skill.AttackDetailType, skill.AttackType, 1, LongEnough);
    }

    public bool IsClosedSkillNamePlate() => mSkillNamePlate.OrNull()?.IsClosed() ?? true;

    public void ShowInspirationTelopPlate(float disp_time, float speed)
    {
        if (mInspirationTelopPlate.OrNull() is not { } plate) return;
        PutOnOverlay(plate);
        plate.Open(speed, disp_time);
    }

    /// <summary>Links those who strike together.</summary>
    public void ToggleRenkeiAura(bool visible)
    {
        if (!visible || Core.HelperUnits.Count == 0)
        {
            foreach (var figure in mTacticsUnits) figure.StopRenkeiAura();
            return;
        }
        foreach (var unit in Core.HelperUnits.Append(Core.CurrentUnit)) FindUnitController(unit).OrNull()?.SetRenkeiAura(mRenkeiAuraEffect);
    }

    /// <summary>The figure moves in every frame, whatever the others do to save time.</summary>
    public void SetPrioritizedUnit(TacticsUnitController? controller) => SetPrioritizedUnits(controller ? [controller!] : null);

    public void SetPrioritizedUnits(List<TacticsUnitController>? controllers)
    {
        foreach (var figure in mTacticsUnits) figure.AlwaysUpdate = controllers?.Contains(figure) == true;
    }

    private void OpenPlate(string name, EUnitSide side, EElement element, AttackDetailTypes detail, AttackTypes attack, float speed, float seconds = 0)
    {
        if (mSkillNamePlate.OrNull() is not { } plate) return;
        PutOnOverlay(plate);
        plate.SetSkillName(name, (int)side, element, detail, attack);
        plate.Open(speed, seconds);
    }

    private void PutOnOverlay(Component plate)
    {
        if (OverlayCanvas is { } canvas && plate.Transform.Parent != canvas.Transform) plate.Transform.SetParent(canvas.Transform, keepWorld: false);
    }
}
