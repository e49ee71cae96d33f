namespace VIDA;

public enum PinTypes
{
    Input = 0,
    Output = 1,
}
