namespace VIDA;

public enum eDamageDispType : byte
{
    Standard,
    Billion,
    Trillion,
}
