namespace VIDA;

public enum EEventType
{
    None,
    Win,
    Lose,
    Treasure,
    Gem,
    Withdraw,
}
