namespace VIDA;

public enum eKnockBackDir : byte
{
    Back,
    Forward,
    Left,
    Right,
}
