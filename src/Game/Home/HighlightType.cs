namespace VIDA;

public enum HighlightType
{
    Message = 0,
    Start = 1,
    Days = 2,
    Quests = 3,
    Units = 4,
    Artifact = 5,
    ConceptCard = 6,
    Arena = 7,
    Tower = 8,
    MultiTower = 9,
    TessalinePort = 10,
    Friend = 11,
}
