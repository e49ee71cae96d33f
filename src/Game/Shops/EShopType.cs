namespace VIDA;

public enum EShopType
{
    Normal = 0,
    Tabi = 1,
    Kimagure = 2,
    Monozuki = 3,
    Tour = 4,
    Arena = 5,
    Multi = 6,
    AwakePiece = 7,
    Artifact = 8,
    Event = 9,
    Limited = 10,
    Guerrilla = 11,
    Port = 12,
    Duel = 13,
    Bazaar = 14,
    Kakera = 15,
}
