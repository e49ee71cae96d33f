using static VIDA.Showing;

namespace VIDA;

/// <summary>The face of the bound card: a prize, or the joker.</summary>
public class DrawCardGetItem : Component, IGameParameter
{
    public GameObject? mPrizeObject, mJokerObject;

    public void UpdateValue()
    {
        var prize = DataSource.FindDataOfClass<DrawCardParam.CardData>(GameObject, null)?.ToDrop();
        Reveal(mJokerObject, prize == null);
        Reveal(mPrizeObject, prize != null);
        Rebind(mPrizeObject, prize);
    }
}
