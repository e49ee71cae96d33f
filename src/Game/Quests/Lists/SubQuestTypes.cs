namespace VIDA;

public enum SubQuestTypes : byte
{
    Normal = 0,
    Limited = 1,
    Special = 2,
    Seiseki = 3,
    Babel = 4,
}
