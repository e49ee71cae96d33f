namespace VIDA;

public enum RankMatchMissionType
{
    None = 0,
    Battle = 1,
    Win = 2,
    GetPoint = 3,
    StreakWin = 4,
    UseUnit = 5,
}
