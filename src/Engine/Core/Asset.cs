namespace Engine;

/// <summary>Something loaded rather than placed: texts, pictures, sounds, data.</summary>
public abstract class Asset : EngineObject
{
    public string Name { get; set; } = "";

    public override string ToString() => $"{Name} ({GetType().Name})";

    /// <summary>A copy made from the stored fields; kinds that hold more override this.</summary>
    internal virtual Asset Duplicate()
    {
        var model = TypeModel.Of(GetType());
        var copy = model.New<Asset>();
        model.CopyFields(this, copy);
        copy.Name = Name + "(Clone)";
        return copy;
    }
}

/// <summary>Base of the game's own data assets, which hold stored fields like a component.</summary>
public abstract class DataAsset : Asset
{
    protected internal virtual void OnDestroy()
    {
    }

    internal override void Discard()
    {
        try
        {
            OnDestroy();
        }
        catch (Exception e)
        {
            EngineLog.Exception(e, this);
        }
        base.Discard();
    }
}

public sealed class TextAsset : Asset
{
    public byte[] Bytes { get; set; } = [];

    public string Text => System.Text.Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');
}
