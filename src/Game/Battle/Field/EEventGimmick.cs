namespace VIDA;

public enum EEventGimmick
{
    None,
    Heal,
    AtkUp,
    DefUp,
    MagUp,
    MndUp,
    RecUp,
    SpdUp,
    CriUp,
    LukUp,
    MovUp,
}
