namespace VIDA;

/// <summary>One group that a unit belongs to.</summary>
public class BattleUnitDetailTag : Component
{
    public Label? TextValue;

    public void SetTag(string? tag) => GameUtility.SetText(TextValue, tag ?? "");
}
