namespace VIDA;

/// <summary>The occasions that players tell others about.</summary>
public enum eTwitterMessageId
{
    Common = 0,
    UnitDetail = 1,
    UnitTobira = 2,
    GachaResult = 3,
    TowerClear = 4,
    ElementTowerClear = 5,
    GenAdvLapBossClear = 6,
    Max = 7,
}
