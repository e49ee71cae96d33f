namespace VIDA;

// A small burst wherever something is clicked.
public partial class VIDA_TouchInputModule
{
    private const int EffectsAtOnce = 8;

    public GameObject? TouchEffect;

    private readonly GameObject?[] mTouchEffectPool = new GameObject?[EffectsAtOnce];
    private bool mTouchEffectPoolInitialized;
    private int mNumActiveTouchEffects;

    protected override void Start()
    {
        UIUtility.InitParticleCanvas();
        FillPool();
    }

    protected override void OnDestroy()
    {
        foreach (var effect in mTouchEffectPool) GameUtility.DestroyGameObject(effect);
        base.OnDestroy();
    }

    protected override void Update()
    {
        if (mNumActiveTouchEffects == 0) return;
        foreach (var effect in mTouchEffectPool)
        {
            if (!effect || !effect!.Active) continue;
            var systems = effect.AllInChildren<UIParticleSystem>();
            if (Array.Exists(systems, static system => system.IsAlive())) continue;
            foreach (var system in systems) system.ResetParticleSystem();
            effect.SetActive(false);
            mNumActiveTouchEffects--;
        }
    }

    protected override void OnClicked(PointerInfo p)
    {
        NoteClick(p);
        FillPool();
        if (Array.Find(mTouchEffectPool, static effect => effect && !effect!.Active) is not { Transform: RectTransform place } free) return;
        if (place.Parent is RectTransform parent && parent.ToLocal(p.Position, out var local)) place.AnchoredPosition = local;
        free.SetActive(true);
        mNumActiveTouchEffects++;
    }

    private void FillPool()
    {
        if (mTouchEffectPoolInitialized) return;
        mTouchEffectPoolInitialized = true;
        for (int i = 0; TouchEffect && i < mTouchEffectPool.Length; i++)
        {
            var effect = mTouchEffectPool[i] = Objects.Copy(TouchEffect!);
            effect.SetActive(false);
            effect.Transform.SetParent(UIUtility.ParticleCanvas.Transform, keepWorld: false);
        }
    }
}
