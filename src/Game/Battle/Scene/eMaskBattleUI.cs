namespace VIDA;

/// <summary>Controls of the battle that a tutorial may lock.</summary>
[Flags]
public enum eMaskBattleUI : uint
{
    MENU = 1,
    MAP = 2,
    CAMERA = 4,
    CMD_ATTACK = 8,
    CMD_ABILITYS = 16,
    CMD_ITEM = 32,
    CMD_END = 64,
    VS_GRID_TAP = 128,
    VS_SWIPE = 256,
    BACK_KEY = 512,
}
