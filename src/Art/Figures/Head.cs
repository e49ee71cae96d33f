namespace Art.Figures;

/// <summary>The bare head with neck and ears. The face is a texture laid round it as round a cylinder.</summary>
internal static class Head
{
    public static readonly Vector3 Centre = V(0, .885f, 0);

    private static float Shape(Vector3 p)
    {
        Vector3 side = V(Abs(p.X), p.Y, p.Z);
        float skull = Egg(p, Centre, V(.222f, .222f, .208f));
        float jaw = Egg(p, V(0, .792f, .022f), V(.150f, .118f, .150f));
        float chin = Ball(p, V(0, .712f, .098f), .030f);
        float ear = Egg(side, V(.215f, .835f, -.012f), V(.030f, .048f, .028f));
        float neck = Rod(p, V(0, .655f, -.002f), V(0, .70f, 0), .043f, .045f);
        return Join(Join(Join(Join(skull, jaw, .11f), chin, .09f), ear, .02f), neck, .02f);
    }

    public static Draft Make(Look look)
    {
        var mesh = Mesher.Build(Shape, .0165f, (p, n) =>
        {
            // The normals of the face lean towards a ball: no smudges of shadow on cheeks and chin.
            float face = Step(0, .10f, p.Z) * Step(.66f, .70f, p.Y);
            Vector3 ball = Vector3.Normalize((p - V(0, .86f, -.05f)) * V(1, .72f, 1));
            float open = Blend(Body.Openness(p, n), 1, Step(.02f, .09f, p.Z) * Step(.695f, .73f, p.Y));
            return new Vertex
            {
                Normal = Vector3.Normalize(Vector3.Lerp(n, ball, .8f * face)), Color = Vector3.One, Open = open,
                Finish = FinishKind.Skin,
                Trim = -1, Uv = FacePaint.Place(p),
            };
        }, longest: .045f);
        return mesh.Hang(Skeleton.Head);
    }
}
