namespace VIDA;

/// <summary>Lies over a control of the battle while the tutorial locks it.</summary>
public class TutorialButtonImage : Component
{
    public eMaskBattleUI MaskType;
}
