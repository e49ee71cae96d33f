namespace VIDA;

public enum RankMatchClass
{
    None = 0,
    Rookie = 1,
    Bronze = 2,
    Silver = 3,
    Gold = 4,
    Platinum = 5,
    Diamond = 6,
    Master = 7,
}
