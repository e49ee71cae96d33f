namespace VIDA;

/// <summary>Chooses eyes and mouth from the pictures that a face has.</summary>
public class FaceAnimation : Component, IDrawHooks
{
    /// <summary>The face is one of several materials of its object, and its pictures are half as large.</summary>
    public bool isNewModel;
    public int Columns = 4;
    public int Rows = 4;
    public int NumTiles = 10;
    public int HeadMaterialIndex = 1;
    public int Face0;
    public int Face1;

    /// <summary>The curves choose.</summary>
    public bool PlayAnimation;
    public FaceAnimationStruct Animation0;
    public FaceAnimationStruct Animation1;

    private Material? mMaterial;

    [Serializable]
    public struct FaceAnimationStruct
    {
        public AnimationCurve? Curve;
        public float Time;
        public float Speed;

        internal readonly bool HasCurve => Curve is { Keys.Length: > 0 };

        internal int? Advance()
        {
            if (!HasCurve) return null;
            if (Curve!.Keys.Length > 1 && Curve.Keys[^1].Time > 0) Time = (Time + Speed * Clock.Delta) % Curve.Keys[^1].Time;
            return (int)MathF.Floor(Curve.Evaluate(Time));
        }
    }

    /// <summary>Takes the faces that a clip has at a time. Without any, the face goes on by itself.</summary>
    internal bool Follow(AnimDef clip, float time)
    {
        var (first, second) = (clip.FindCustomCurve("FAC0"), clip.FindCustomCurve("FAC1"));
        if (first is not null) Face0 = (int)MathF.Floor(first.Evaluate(time)) - 1;
        if (second is not null) Face1 = (int)MathF.Floor(second.Evaluate(time)) - 1;
        if (first is null && second is null) return false;
        PlayAnimation = false;
        return true;
    }

    /// <summary>The clip has no faces any more.</summary>
    internal void GoOnAlone()
    {
        PlayAnimation = true;
        if (!Animation0.HasCurve) Face0 = 0;
        if (!Animation1.HasCurve) Face1 = 0;
    }

    protected override void LateUpdate()
    {
        if (!PlayAnimation) return;
        if (!Animation0.HasCurve && !Animation1.HasCurve)
        {
            PlayAnimation = false;
            return;
        }
        Face0 = Animation0.Advance() ?? Face0;
        Face1 = Animation1.Advance() ?? Face1;
    }

    public void BeforeDraw()
    {
        if (this.Get<Renderer>() is not { } renderer) return;
        mMaterial = isNewModel ? renderer.Materials.ElementAtOrDefault(HeadMaterialIndex) : renderer.Material;
        Face0 = Math.Clamp(Face0, 0, NumTiles - 1);
        Face1 = Math.Clamp(Face1, 0, NumTiles - 1);
        var (u0, v0) = PlaceOf(Face0);
        var (u1, v1) = PlaceOf(Face1);
        mMaterial.OrNull()?.SetVector("_texParam", new Vector4(u0, v0, u1, v1) * (isNewModel ? 0.5f : 1));
    }

    private (float U, float V) PlaceOf(int tile) => (tile % Columns / (float)Columns, -(tile / Columns) / (float)Rows);
}
