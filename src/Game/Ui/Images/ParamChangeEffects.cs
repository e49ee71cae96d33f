namespace VIDA;

/// <summary>The signs for a value that rises or falls.</summary>
public class ParamChangeEffects : DataAsset
{
    public EffectData[] Effects = [];

    [Serializable]
    public struct EffectData
    {
        public string TypeName;
        public Sprite? OnBuff, OnDebuff;
    }

    public Sprite? FindSprite(string type, bool isDebuff)
    {
        var effect = Array.Find(Effects, effect => effect.TypeName == type);
        return isDebuff ? effect.OnDebuff : effect.OnBuff;
    }
}
