namespace VIDA;

public enum QuestDifficulties : byte
{
    Normal = 0,
    Elite = 1,
    Extra = 2,
    MAX = 3,
}
