using System.Collections;
using System.Reflection;
using System.Reflection.Emit;

namespace Fivelane.Engine;

/// <summary>Finds, for an object or component of the source tree, its counterpart in the copy.</summary>
public sealed class CopyMap
{
    readonly Dictionary<EngineObject, EngineObject> counterparts = [];

    internal void Add(EngineObject source, EngineObject copy) => counterparts[source] = copy;

    /// <summary>The counterpart of something inside the copied tree; anything else stays shared.</summary>
    public T? Of<T>(T? source) where T : class =>
        source is EngineObject o && counterparts.TryGetValue(o, out var copy) ? copy as T : source;

    internal object? OfCollection(object? value)
    {
        if (value is Array array)
        {
            var copy = (Array)array.Clone();
            if (Holds(array.GetType().GetElementType()!))
                for (int i = 0; i < copy.Length; i++) copy.SetValue(Of(copy.GetValue(i)), i);
            return copy;
        }
        if (value is IList list && IsCollection(value.GetType()))
        {
            var copy = (IList)Activator.CreateInstance(value.GetType())!;
            foreach (var item in list) copy.Add(Of(item));
            return copy;
        }
        return value;
    }

    internal static bool IsCollection(Type t) => t.IsArray || t.IsGenericType && t.GetGenericTypeDefinition() == typeof(List<>);
    internal static bool Holds(Type t) => typeof(EngineObject).IsAssignableFrom(t) || t.IsInterface;
}

/// <summary>Copies trees of objects. Everything is in place before the copy's first callback.</summary>
static class ObjectCopier
{
    public static SceneObject Copy(SceneObject source, Transform? parent, Action<Transform>? place)
    {
        var map = new CopyMap();
        var copy = CopyTree(source, map);
        copy.Name = source.Name + "(Clone)";
        CopyFields(source, copy, map);
        place?.Invoke(copy.Transform);
        if (parent is not null) copy.Transform.AttachSilently(parent);
        if (parent is null || parent.Object.IsLive) copy.BringToLife();
        return copy;
    }

    static SceneObject CopyTree(SceneObject source, CopyMap map)
    {
        var copy = SceneObject.Template(source.Name);
        copy.Tag = source.Tag;
        copy.SetActive(source.ActiveSelf);
        map.Add(source, copy);
        map.Add(source.Transform, copy.Transform);
        foreach (var c in source.Components)
        {
            if (c is Transform || c.IsDestroyed) continue;
            var twin = (Component)Activator.CreateInstance(c.GetType())!;
            twin.Bind(copy);
            twin.CopySwitch(c);
            copy.AddBound(twin);
            map.Add(c, twin);
        }
        foreach (var child in source.Transform.Children)
            if (!child.Object.IsDestroyed) CopyTree(child.Object, map).Transform.AttachSilently(copy.Transform);
        return copy;
    }

    static void CopyFields(SceneObject source, SceneObject copy, CopyMap map)
    {
        copy.Transform.CopyFrom(source.Transform, map);
        int at = 1; // 0 is the transform
        foreach (var c in source.Components)
            if (c is not Transform && !c.IsDestroyed) copy.Components[at++].CopyFrom(c, map);
        int child = 0;
        foreach (var t in source.Transform.Children)
            if (!t.Object.IsDestroyed) CopyFields(t.Object, copy.Transform.GetChild(child++).Object, map);
    }
}

/// <summary>Copies the settings of a component; compiled once for each type, since pools copy thousands.</summary>
static class FieldCopier
{
    static readonly MethodInfo
        counterpart = typeof(CopyMap).GetMethod(nameof(CopyMap.Of))!,
        collection = typeof(CopyMap).GetMethod(nameof(CopyMap.OfCollection), BindingFlags.Instance | BindingFlags.NonPublic)!;

    static readonly Dictionary<Type, Action<Component, Component, CopyMap>> copiers = [];

    public static Action<Component, Component, CopyMap> For(Type type)
    {
        if (!copiers.TryGetValue(type, out var copier)) copiers[type] = copier = Build(type);
        return copier;
    }

    /// <summary>Whether copies, and the files that templates are kept in, take the field over.</summary>
    public static bool Takes(FieldInfo field) =>
        (field.IsPublic ? !field.IsDefined(typeof(NotCopiedAttribute)) : field.IsDefined(typeof(CopiedAttribute)))
        && !field.IsInitOnly && !typeof(Delegate).IsAssignableFrom(field.FieldType);

    /// <summary>Writes "to.field = from.field" for each of them, by way of the map where it holds objects.</summary>
    static Action<Component, Component, CopyMap> Build(Type type)
    {
        var method = new DynamicMethod("Copy", null, [typeof(Component), typeof(Component), typeof(CopyMap)], type, skipVisibility: true);
        var code = method.GetILGenerator();
        // Nothing checks types here but these casts: a wrong one would damage memory.
        foreach (var argument in (OpCode[])[OpCodes.Ldarg_0, OpCodes.Ldarg_1])
        {
            code.Emit(argument);
            code.Emit(OpCodes.Castclass, type);
            code.Emit(OpCodes.Stloc, code.DeclareLocal(type));
        }
        for (var t = type; t != typeof(Component); t = t.BaseType!)
            foreach (var field in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (!Takes(field)) continue;
                var through = CopyMap.Holds(field.FieldType) ? counterpart.MakeGenericMethod(field.FieldType) : CopyMap.IsCollection(field.FieldType)
                    ? collection : null;
                code.Emit(OpCodes.Ldloc_1);
                if (through is not null) code.Emit(OpCodes.Ldarg_2);
                code.Emit(OpCodes.Ldloc_0);
                code.Emit(OpCodes.Ldfld, field);
                if (through is not null) code.Emit(OpCodes.Call, through);
                if (through == collection) code.Emit(OpCodes.Castclass, field.FieldType);
                code.Emit(OpCodes.Stfld, field);
            }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<Component, Component, CopyMap>>();
    }
}
