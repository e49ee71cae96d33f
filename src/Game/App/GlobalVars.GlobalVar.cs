using System.Reflection;

namespace VIDA;

public static partial class GlobalVars
{
    public interface IGlobalVar
    {
        void Reset();
    }

    public delegate void VariableChangeEvent();

    /// <summary>A shared value that tells listeners when it changes.</summary>
    public sealed class GlobalVar<T> : IGlobalVar
    {
        private readonly T mDefaultValue;
        private T mValue;
        private VariableChangeEvent? mListeners;

        public GlobalVar() : this(default!)
        {
        }

        public GlobalVar(T defaultValue) => mValue = mDefaultValue = defaultValue;

        public T Get() => mValue;

        public void Set(T value)
        {
            if (EqualityComparer<T>.Default.Equals(value, mValue)) return;
            mValue = value;
            mListeners?.Invoke();
        }

        /// <summary>Goes back to the default without telling anybody.</summary>
        public void Reset() => mValue = mDefaultValue;

        public void AddChangeEventListener(VariableChangeEvent listener) => mListeners += listener;

        public void RemoveChangeEventListener(VariableChangeEvent listener) => mListeners -= listener;

        public override string? ToString() => mValue?.ToString();

        public static implicit operator T(GlobalVar<T> value) => value.mValue;
    }

    /// <summary>Marks values that begin anew with each login.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    public sealed class ResetOnLogin : Attribute;

    /// <summary>Resets the values that carry an attribute; lists and other objects stay as they are.</summary>
    public static void ResetVarsWithAttribute(Type attribute)
    {
        foreach (var field in typeof(GlobalVars).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            if (!field.IsDefined(attribute)) continue;
            if (field.GetValue(null) is IGlobalVar value) value.Reset();
            else if (field.FieldType.IsValueType) field.SetValue(null, Activator.CreateInstance(field.FieldType));
        }
    }
}
