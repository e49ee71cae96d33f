namespace VIDA;

public partial class SceneBattle
{
    internal eMaskBattleUI mControlDisableMask;

    /// <summary>Whether the player may use all of the given controls now.</summary>
    public bool IsControlBattleUI(eMaskBattleUI emask) => (mControlDisableMask & emask) == 0;
}
