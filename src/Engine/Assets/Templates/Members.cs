using System.Collections.Concurrent;
using System.Reflection;

namespace Fivelane.Engine;

/// <summary>A named value of an object that files can set.</summary>
readonly struct Member(string name, MemberInfo info)
{
    public string Name { get; } = name;
    public bool IsField => info is FieldInfo;
    public Type Type => info is FieldInfo f ? f.FieldType : ((PropertyInfo)info).PropertyType;
    public object? Get(object of) => info is FieldInfo f ? f.GetValue(of) : ((PropertyInfo)info).GetValue(of);

    public void Set(object of, object? value)
    {
        if (info is FieldInfo f) f.SetValue(of, value);
        else ((PropertyInfo)info).SetValue(of, value);
    }
}

/// <summary>What of a type is kept in files: for components the same fields that copies take over, for other types all that is public.</summary>
sealed class Members
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    static readonly ConcurrentDictionary<Type, Members> known = new();

    readonly Dictionary<string, Member> byName = new(StringComparer.OrdinalIgnoreCase);
    readonly List<Member> kept = [];

    Members(Type type)
    {
        var line = new Stack<Type>();
        for (var t = type; t is not null && t != typeof(object) && t != typeof(ValueType) && t != typeof(Component); t = t.BaseType) line.Push(t);
        bool isComponent = type.IsSubclassOf(typeof(Component));
        foreach (var t in line)
        {
            foreach (var f in t.GetFields(Own))
                if (isComponent ? FieldCopier.Takes(f) : f.IsPublic && !f.IsInitOnly) Add(new Member(PublicName(f), f), isKept: true);
            foreach (var p in t.GetProperties(Own))
                if (p.SetMethod is { IsPublic: true } && p.GetIndexParameters().Length == 0) Add(new Member(p.Name, p), isKept: !isComponent);
        }
    }

    public static Members Of(Type type) => known.GetOrAdd(type, static t => new Members(t));

    /// <summary>Those that are written, the base class's first.</summary>
    public IReadOnlyList<Member> Kept => kept;

    public Member? Find(string name) => byName.TryGetValue(name, out var found) ? found : null;

    void Add(Member member, bool isKept)
    {
        if (byName.TryAdd(member.Name, member) && isKept) kept.Add(member);
    }

    // A private field goes by the name of the property that shows it.
    static string PublicName(FieldInfo field)
    {
        string name = field.Name;
        if (name[0] == '<') return name[1..name.IndexOf('>')];
        return field.IsPublic ? name : char.ToUpperInvariant(name[0]) + name[1..];
    }
}
