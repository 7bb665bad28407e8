"""What the shop, the gifts, the events and the items look like, and the rig of the piggy bank. Written by shop.py."""
import math, pathlib, re
import xml.etree.ElementTree as ET
import figures, kit, props, ui
from kit import *
from ui import PC, GOLD
from figures import SKIN, YEL, ORG, BLU, CRM, BOOT, RED, HAIR, STL, DSTL, WOOD, WHT, BONE, Z
from interface_icons import hand

from project import ART, RIGS as RIG_FILES
S.W = 5.6
S.R = 0                                    # how far the current group is turned: the light stays where it is

# ---------------------------------------------------------------- kit, made smaller and steadier
def _light(x, y):
    a = math.radians(-S.R); c, s = math.cos(a), math.sin(a)
    x, y = x*c - y*s, x*s + y*c
    return x*S.F, y
def part(d, m, off=(6, 7), hi=(1.6, 2.2), inner='', w=None, ink=True, over='', det='', dsh=None, dop=.7, c=None):
    """kit.part, but the outline is written once and the light does not turn with the shape"""
    b, s, h = mat(m).get(); w = S.W if w is None else w
    i = uid(); p = uid('p'); ox, oy = _light(*off)
    use = lambda a: f'<use xlink:href="#{p}" {a}/>'
    o = f'<clipPath id="{i}"><path id="{p}" d="{d}"/></clipPath><g clip-path="url(#{i})">'
    if det and not S.flash:
        o += use(f'fill="{b}"') + det + f'<path d="{BIG}{d}" fill="{dsh or s}" opacity="{dop}" fill-rule="evenodd" transform="translate({f(-ox)},{f(-oy)})"/>'
    elif off == (0, 0): o += use(f'fill="{b}"')
    else: o += use(f'fill="{s}"') + use(f'fill="{b}" transform="translate({f(-ox)},{f(-oy)})"')
    if hi:
        hx_, hy = _light(hi[0]+w*.35, hi[1]+w*.35)
        o += f'<path d="{BIG}{d}" fill="{h}" fill-rule="evenodd" transform="translate({f(hx_)},{f(hy)})"/>'
    o += ('' if S.flash else inner) + '</g>'
    if ink: o += use(f'fill="none" stroke="{c or S.ink}" stroke-width="{f(w)}" stroke-linejoin="round"')
    return o + over
for module in (ui, props, figures): module.part = part

def limb(d, m, wid, k=None, w=None, cap='round', st2=None, dash='5 6'):
    b, s, h = mat(m).get(); w = S.W if w is None else w
    k = wid*.26 if k is None else k
    x, y = _light(k*.42, k*.42)
    q = f'fill="none" stroke-linecap="{cap}" stroke-linejoin="round"'
    o = (f'<g {q}><path d="{d}" stroke="{S.ink}" stroke-width="{f(wid+w)}"/><path d="{d}" stroke="{s}" stroke-width="{f(wid-w)}"/>')
    if st2:
        o += f'<path d="{d}" stroke="{mat(st2).s}" stroke-width="{f(wid-w)}" stroke-dasharray="{dash}" stroke-linecap="butt"/>'
    o += f'<path d="{d}" stroke="{b}" stroke-width="{f(wid-w-k)}" transform="translate({f(-x)},{f(-y)})"/>'
    if st2:
        o += f'<path d="{d}" stroke="{mat(st2).b}" stroke-width="{f(wid-w-k)}" stroke-dasharray="{dash}" stroke-linecap="butt" transform="translate({f(-x)},{f(-y)})"/>'
    return o + '</g>'
for module in (ui, props, figures): module.limb = limb

def put(x, y, fn, k=1, r=0, flip=False):
    """draw fn() at a place, turned and scaled; line width and light stay those of the screen"""
    w, R, F = S.W, S.R, S.F
    S.W = w/k; S.R = R+r if F == 1 else R-r
    if flip: S.F = -F
    o = fn()
    S.W, S.R, S.F = w, R, F
    t = f'translate({f(x)},{f(y)})' + (f' rotate({f(r)})' if r else '')
    if k != 1 or flip: t += f' scale({-k if flip else k:.3f},{k:.3f})'.replace('.000', '')
    return f'<g transform="{t}">{o}</g>'

def star(n, r1, r2, cx=0, cy=0, a=-90):
    return [(cx+math.cos(math.radians(a)+math.pi*k/n)*(r1 if k % 2 == 0 else r2), cy+math.sin(math.radians(a)+math.pi*k/n)*(r1 if k % 2 == 0 else r2)) for k in range(2*n)]
def twinkle(x, y, s, c='#FFFFFF', o=None):
    q = s*.2
    return fill(f'M{f(x)},{f(y-s)}Q{f(x+q)},{f(y-q)} {f(x+s)},{f(y)}Q{f(x+q)},{f(y+q)} {f(x)},{f(y+s)}Q{f(x-q)},{f(y+q)} {f(x-s)},{f(y)}Q{f(x-q)},{f(y-q)} {f(x)},{f(y-s)}Z', c, o)
def clip(d, body):
    i = uid(); return f'<clipPath id="{i}"><path d="{d}"/></clipPath><g clip-path="url(#{i})">{body}</g>'
def many(fn, k, places):
    """one drawing, many times, all of size k"""
    w = S.W; S.W = w/k; i = uid('g'); o = fn(); S.W = w
    t = lambda x, y, r=0: f'transform="translate({f(x)},{f(y)})' + (f' rotate({f(r)})' if r else '') + (f' scale({k:g})' if k != 1 else '') + '"'
    return f'<g {t(*places[0])}><g id="{i}">{o}</g></g>' + ''.join(f'<use xlink:href="#{i}" {t(*p)}/>' for p in places[1:])

# ---------------------------------------------------------------- leave out what nobody sees
NS, XL = '{http://www.w3.org/2000/svg}', '{http://www.w3.org/1999/xlink}'
def _mul(a, b): return (a[0]*b[0]+a[2]*b[1], a[1]*b[0]+a[3]*b[1], a[0]*b[2]+a[2]*b[3], a[1]*b[2]+a[3]*b[3], a[0]*b[4]+a[2]*b[5]+a[4], a[1]*b[4]+a[3]*b[5]+a[5])
def _matrix(t):
    m = (1, 0, 0, 1, 0, 0)
    for n, a in re.findall(r'(\w+)\(([^)]*)\)', t or ''):
        v = [float(x) for x in re.split(r'[ ,]+', a.strip())]; r = math.radians(v[0])
        m = _mul(m, (1,0,0,1,v[0],v[1] if len(v) > 1 else 0) if n == 'translate' else (v[0],0,0,v[-1],0,0) if n == 'scale' else (math.cos(r),math.sin(r),-math.sin(r),math.cos(r),0,0))
    return m
def _points(d):
    """points along the outline"""
    x = y = sx = sy = 0; P = []
    for c, a in re.findall(r'([A-Za-z])([^A-Za-z]*)', d):
        v = [float(n) for n in re.findall(r'-?\d*\.?\d+', a)]; rel = c.islower(); C = c.upper()
        if C == 'Z': x, y = sx, sy; continue
        n = {'M':2,'L':2,'H':1,'V':1,'C':6,'Q':4,'A':7}[C]
        for i in range(0, len(v), n):
            w = v[i:i+n]; x0, y0 = x, y
            if C == 'H': x = w[0]+(x if rel else 0)
            elif C == 'V': y = w[0]+(y if rel else 0)
            elif C == 'A':
                x, y = w[5]+(x if rel else 0), w[6]+(y if rel else 0)
                if w[3] or abs(y-y0) < .01 or abs(x-x0) < .01:      # half an ellipse: take the whole
                    P += [((x0+x)/2+w[0]*math.cos(t*math.pi/8), (y0+y)/2+w[1]*math.sin(t*math.pi/8)) for t in range(16)]
            else:
                q = [(x0, y0)]+[(w[j]+(x0 if rel else 0), w[j+1]+(y0 if rel else 0)) for j in range(0, n, 2)]; x, y = q[-1]
                if len(q) > 2:
                    for t in (.2, .35, .5, .65, .8):
                        r = q
                        while len(r) > 1: r = [(r[j][0]*(1-t)+r[j+1][0]*t, r[j][1]*(1-t)+r[j+1][1]*t) for j in range(len(r)-1)]
                        P.append(r[0])
            if C == 'M': sx, sy = x, y
            P.append((x, y))
    return P
def bounds(body):
    """box of all that is drawn, lines included"""
    root = ET.fromstring(f'<svg xmlns="{NS[1:-1]}" xmlns:xlink="{XL[1:-1]}">{body}</svg>'); B = []
    ids = {e.get('id'): e for e in root.iter() if e.get('id')}
    def add(pts, m, pad): B.extend((m[0]*x+m[2]*y+m[4]+i*pad, m[1]*x+m[3]*y+m[5]+i*pad) for x, y in pts for i in (-1, 1))
    def visit(e, m, sw):
        for c in e:
            t = c.tag.replace(NS, ''); q = _mul(m, _matrix(c.get('transform'))); w = float(c.get('stroke-width') or sw); pad = w*math.hypot(q[0], q[1])/2
            if t == 'g' and c.get('clip-path'): add(_points(ids[c.get('clip-path')[5:-1]][0].get('d')), q, 0)
            elif t == 'g': visit(c, q, w)
            elif t == 'path': add(_points(c.get('d')), q, pad)
            elif t == 'use':
                r = ids[c.get(XL+'href')[1:]]
                add(_points(r.get('d')), q, pad) if r.tag == NS+'path' else visit([r], q, w)
    visit(root, (1, 0, 0, 1, 0, 0), 0)
    return min(p[0] for p in B), min(p[1] for p in B), max(p[0] for p in B), max(p[1] for p in B)
def fit(body, w, h, pad=3, cx=.5, cy=.5, grow=1):
    """moves a drawing to the middle of w x h (cx, cy: 0 = left, top) and makes it smaller if it must be"""
    x0, y0, x1, y1 = bounds(body); W, H = w-2*pad, h-2*pad; k = min(grow, W/(x1-x0), H/(y1-y0))
    x = -w/2+pad+(W-(x1-x0)*k)*cx-x0*k; y = -h/2+pad+(H-(y1-y0)*k)*cy-y0*k
    return f'<g transform="translate({x:.1f},{y:.1f})' + (f' scale({k:.3f})' if k < .995 or k > 1.005 else '') + f'">{body}</g>'
def trim(body, x0, y0, x1, y1):
    """drops shapes that lie wholly outside"""
    for p, u in (('', NS[1:-1]), ('xlink', XL[1:-1])): ET.register_namespace(p, u)
    root = ET.fromstring(f'<svg xmlns="{NS[1:-1]}" xmlns:xlink="{XL[1:-1]}">{body}</svg>')
    ids = {e.get('id'): e for e in root.iter() if e.get('id')}
    def out(pts, m, pad):
        q = [(m[0]*x+m[2]*y+m[4], m[1]*x+m[3]*y+m[5]) for x, y in pts]
        return not q or max(p[0] for p in q)+pad < x0 or min(p[0] for p in q)-pad > x1 or max(p[1] for p in q)+pad < y0 or min(p[1] for p in q)-pad > y1
    def visit(e, m):
        for c in list(e):
            t = c.tag.replace(NS, ''); q = _mul(m, _matrix(c.get('transform'))); k = math.hypot(q[0], q[1])
            pad = float(c.get('stroke-width') or 0)*k/2
            if t == 'g' and c.get('clip-path'): gone = out(_points(ids[c.get('clip-path')[5:-1]][0].get('d')), q, 0)
            elif t == 'g': visit(c, q); gone = len(c) == 0
            elif t == 'path': gone = out(_points(c.get('d')), q, pad)
            elif t == 'use': ref = ids[c.get(XL+'href')[1:]]; gone = ref.tag == NS+'path' and out(_points(ref.get('d')), q, pad)
            else: gone = False
            if gone: e.remove(c)
    visit(root, (1, 0, 0, 1, 0, 0))
    text_ = lambda: ET.tostring(root, encoding='unicode')
    for _ in range(3):          # clip paths that nobody uses any more
        s = text_()
        for parent in list(root.iter()):
            for c in list(parent):
                if c.tag == NS+'clipPath' and f'url(#{c.get("id")})' not in s and (len(c) == 0 or f'href="#{c[0].get("id")}"' not in s): parent.remove(c)
    return re.sub(r'^<svg[^>]*>|</svg>$', '', text_()).replace(' />', '/>')

# ---------------------------------------------------------------- files
PICS = {}                                   # (atlas, name): (w, h, body, attributes)
def pic(atlas, name, w, h, body, pivot=None, cut=None):
    """body is drawn round its middle"""
    a = (f' data-pivot="{pivot}"' if pivot else '') + (f' data-slice="{cut}"' if cut else '')
    PICS[atlas, name] = (w, h, f'<g transform="translate({f(w/2)},{f(h/2)})">{body}</g>', a)
def tidy(s):
    """ids short and numbered from 1 in every file; unused path ids go"""
    n = {}
    used = set(re.findall(r'(?:url\(#|href="#)([^")]+)', s))
    s = re.sub(r' id="(c\d+|p\d+|t\d+|u\d+|b\d+|g\d+)"', lambda m: m.group(0) if m.group(1) in used else '', s)
    def new(m): return m.group(1) + n.setdefault(m.group(2), m.group(2)[0]+str(len(n)+1)) + m.group(3)
    return re.sub(r'( id="|url\(#|href="#)((?:c|p|t|u|b|g)\d+)("|\))', new, s)
def write(only=''):
    for (atlas, name), (w, h, body, a) in PICS.items():
        if only and not name.startswith(only) and atlas != only: continue
        p = ART/atlas/f'{name}.svg'; p.parent.mkdir(parents=True, exist_ok=True)
        p.write_text(tidy(f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 {f(w)} {f(h)}" width="{f(w)}" height="{f(h)}"{a}>{body}</svg>\n'))
def sheet(groups, out, k=1, ground='#2B3362', cols=8, gap=18, frame=None):
    m = [v for (a, n), v in PICS.items() if any(a == g or n.startswith(g) for g in groups)]
    cw, ch = max(v[0] for v in m)+gap, max(v[1] for v in m)+gap
    rows = -(-len(m)//cols); b = f'<rect width="{cw*cols*k}" height="{ch*rows*k}" fill="{ground}"/>'
    for i, (w, h, body, a) in enumerate(m):
        b += f'<g transform="scale({k}) translate({f((i%cols)*cw+(cw-w)/2)},{f((i//cols)*ch+(ch-h)/2)})">{body}</g>'
    pathlib.Path(out).write_text(svg(cw*cols*k, ch*rows*k, b))

# ================================================================ items, 128 x 128, drawn round 0,0
DIA = M('#4FD8FF', '#2A6AE0', '#D8FBFF')
VIO = M('#9A5CF0', '#52289E', '#CBA0FF')
SKY = M('#4468DE', '#27398F', '#7FA0FF')
TEAL = M('#34C7B5', '#1B7288', '#A6F7DC')
GRN = M('#4FCB4A', '#1F7F58', '#A6F07A')
PINK = M('#F06AA8', '#9A3282', '#FFA6C6')

def diamond():
    """114 wide, 92 high"""
    t = lambda c, *p: fill('M'+'L'.join(f'{x},{y}' for x, y in p)+'Z', c)
    g_ = -12
    inner = (t('#D8FBFF', (-70,-50),(70,-50),(70,g_),(-70,g_)) + t('#86E4FF', (-62,g_),(-34,-48),(-22,g_)) + t('#FFFFFF', (-22,g_),(0,-46),(22,g_)) + t('#8FE8FF', (22,g_),(34,-50),(62,g_)) +
             t('#38B0F4', (-70,g_),(-22,g_),(0,56)) + t('#5FDCFF', (-23,g_),(22,g_),(0,56)) + t('#2D78E6', (21,g_),(70,g_),(0,56)))
    return part(rp([(-34,-44,5),(34,-44,5),(57,-11,6),(0,48,6),(-57,-11,6)]), DIA, (0,0), hi=None, inner=inner)
def coin(r=50):
    """thick coin seen from slightly above"""
    k = r/50
    o = part(ell(3*k, 7*k, 49*k), M('#D9701A', '#A8461E', '#FFC45A'), (0,0), hi=None)
    o += part(ell(-3*k, -4*k, 49*k), GOLD, (7*k,8*k), w=S.W*.8)
    return o + fill(ell(-4*k, -6*k, 34*k), '#E98A18') + fill(ell(-2*k, -3.5*k, 32.5*k), '#FFDE5E') + text(-2.5*k, -4*k, 'G', 42*k, '#C2560E', o=0)
def bolt():
    return part(rp([(8,-56),(-40,10),(-9,10),(-18,56),(40,-14),(9,-14),(30,-56)],5), M('#FFE23A','#F08A14','#FFFBC4'), (7,8))
def crystal_xp():
    m = M('#7BEA4E', '#1F8F6E', '#E4FFB0')
    o = part(rp([(0,-56),(43,-22),(43,24),(0,56),(-43,24),(-43,-22)],6), m, (0,0), hi=None, inner=
        fill('M-60,-22L0,-2V70H-60Z', mix(m.b,m.s,.35)) + fill('M0,-2L60,-22V70H0Z', m.s) + fill('M0,-70L-60,-22L0,-2L60,-22Z', m.h) + fill('M0,-2L60,-22L0,-58Z', '#A8F46A'))
    return o + text(0, 8, 'XP', 40, '#FFFFFF', o=5.5, drop=.05)

def key(big=False):
    """lies along its own x axis, ring left"""
    if not big:
        m = M('#E4ECFF', '#8C98D4', '#FFFFFF')
        o = part(rp([(30,4,2),(43,4,2),(43,27,5),(30,27,5)]), m, (4,4)) + part(rp([(50,4,2),(64,4,3),(64,23,5),(50,23,5)]), m, (4,4)) + part(rp([(-8,-10),(64,-10),(64,10),(-8,10)],5), m, (0,7))
        return o + part(ell(-32,0,31), m, (6,7)) + part(ell(-32,0,14), M('#3E8CFF','#2248B0','#94C4FF'), (4,5), w=S.W*.85)
    m = GOLD
    o = part(rp([(28,4,2),(41,4,2),(41,33,5),(28,33,5)]), m, (4,4)) + part(rp([(49,4,2),(66,4,3),(66,28,5),(49,28,5)]), m, (4,4)) + part(rp([(-8,-11),(66,-11),(66,11),(-8,11)],5), m, (0,8))
    o += part(rr(-6,-18,14,36,6), m, (3,5))
    for a in (115, 180, 245): o += part(ell(-34+32*math.cos(math.radians(a)), 32*math.sin(math.radians(a)), 12), m, (4,4))
    return o + part(ell(-34,0,31), m, (6,7)) + part(rr(-48,-14,28,28,5), VIO, (4,5), w=S.W*.85, inner=fill('M-60,-30H-34V0H-60Z', VIO.h, .6))
def medal():
    o = part(rp([(-34,-60,4),(-8,-60,4),(16,-4,4),(-10,-4,4)]), RED, (6,6)) + part(rp([(34,-60,4),(8,-60,4),(-16,-4,4),(10,-4,4)]), M('#FFF4E6','#C9A2C8','#FFFFFF'), (6,6))
    o += part(rp(star(12,40,33,0,20),5), GOLD, (6,7))
    return o + part(ell(0,20,25), M('#F06AA8','#9A3282','#FFA6C6'), (5,6), w=S.W*.8) + fill(rp(star(5,17,8.2,0,20),2), '#FFF8D8')
def cocoa():
    mug = M('#FFF4DC', '#C9AED0', '#FFFFFF')
    o = line('M30,-4Q58,-8 56,16Q54,36 26,32', 20, INK) + line('M30,-4Q58,-8 56,16Q54,36 26,32', 9, mug.s) + line('M30,-5Q56,-8 55,14', 6, mug.b)
    o += part(rp([(-42,-20,4),(38,-20,4),(34,44,16),(-38,44,16)]), mug, (9,8))
    o += part(ell(-2,-20,41,13), M('#8A4A3A','#5E2C3A','#C98258'), (0,-5), hi=None)
    for x, y, r in ((-20,-24,-10),(4,-20,14),(20,-26,-6)): o += put(x, y, lambda: part(rr(-9,-8,18,15,5), M('#FFFFFF','#E2BFD8','#FFFFFF'), (3,4), w=S.W*.75), 1, r)
    o += fill('M-3,34C-28,18 -24,0 -12,2C-6,3 -3,8 -3,10C-3,8 0,3 6,2C18,0 22,18 -3,34Z', '#F2384E')
    st = '#FFFFFF'
    return o + f'<g opacity=".9">' + line('M-18,-42Q-28,-50 -18,-58', 7, st) + line('M4,-40Q-8,-50 4,-60', 7, st) + line('M24,-43Q34,-50 25,-58', 7, st) + '</g>'
def bottle():
    gl = M('#C9DCFF', '#7C8CE0', '#FFFFFF')
    o = part(rp([(-11,-60,4),(11,-60,4),(9,-40,2),(-9,-40,2)]), WOOD, (4,4))
    d = 'M-13,-44H13V-26C38,-20 46,0 46,14C46,38 28,52 0,52C-28,52 -46,38 -46,14C-46,0 -38,-20 -13,-26Z'
    liq = fill('M-60,-4Q-30,-16 0,-4Q30,8 60,-4V70H-60Z', '#2E2F9E') + fill('M-60,14Q-30,2 0,14Q30,26 60,14V70H-60Z', '#6A3FD8') + fill('M-60,36Q-28,24 4,34Q32,42 60,34V70H-60Z', '#F06AA8')
    moon = fill('M8,-8A19,19 0 1 0 16,24A15,15 0 1 1 8,-8Z', '#FFF0A8')
    o += part(d, gl, (0,0), inner=liq + moon + twinkle(23,2,8,'#FFF6D0') + twinkle(-24,20,7,'#FFF6D0') + twinkle(20,30,6,'#FFD9F2') + line('M-34,16Q-35,0 -22,-12', 6, '#FFFFFF') + fill(ell(-32,28,3.2), '#FFFFFF'))
    return o + part(rr(-18,-48,36,13,6), gl, (4,6))

# signs of the six parts, flat, about 56 wide: c = light, d = dark
def sign(n, c='#FFF6E0', d='#333333'):
    if n == 0: return text(0, 0, '?', 56, c, o=0)
    if n == 1: return at(0, 0, fill(sm([(-33,-5),(-29,-8,.4),(-8,-6),(16,-11),(30,-9),(35,0),(30,9),(16,11),(-8,6),(-29,8,.4),(-33,5)]), c) + fill('M-22,-8h5v16h-5zM-13,-8h5v16h-5z', d), 1.05, -45)
    if n == 2: return fill(rp([(-12,-29,3),(-5,-20,4),(5,-20,4),(12,-29,3),(24,-24,6),(29,-4,4),(20,0,3),(20,28,5),(-20,28,5),(-20,0,3),(-29,-4,4),(-24,-24,6)]), c) + line('M0,-18V27', 4.5, d, 'butt') + fill('M-20,7h17v7h-17zM3,7h17v7h-17z', d)
    if n == 3: return fill(ell(0,10,21)+'M-12,10a12,12 0 1 0 24,0a12,12 0 1 0 -24,0Z', c) + fill(rp([(-9,-31,2),(9,-31,2),(17,-21,3),(0,-5,3),(-17,-21,3)]), c) + line('M-16,-21H16', 3.5, d, 'butt')
    if n == 4: return fill(rp([(-33,-10,5),(33,-10,5),(33,10,5),(-33,10,5)]), c) + fill(rr(-17,-18,34,36,8), d) + fill(rr(-13,-14,26,28,6), c) + fill(rr(-6,-7,12,14,3), d) + fill(ell(25,0,3), d)
    if n == 5: return fill(sm([(-14,12,.4),(-18,2),(-30,-8),(-24,-18),(-13,-10),(-12,-24),(-3,-31),(12,-30),(23,-22),(25,-4),(18,12,.4)]), c) + fill(rr(-19,16,42,13,5), c) + line('M0,-26V-8M12,-25V-8', 4.5, d)
    return fill(rp([(-22,-28,4),(4,-28,4),(6,-4,8),(28,2,12),(30,18,4),(-22,18,4)]), c) + fill(rr(-24,21,56,8,3), c) + line('M-23,-17H6', 4.5, d, 'butt')
PART_COL = {0: ('#8E9AC8','#4A5290','#C6D0F6'), 1: ('#F4455A','#9C1F52','#FF9A8E'), 2: ('#FF8A2A','#C4451F','#FFC07A'), 3: ('#A55CF5','#5A2AA8','#D6AAFF'),
            4: ('#3FB65A','#1F7458','#9CEB86'), 5: ('#3E8CFF','#2248B0','#94C4FF'), 6: ('#25B0B8','#166A88','#90EEE4')}
def scroll(n):
    """plan of one part of the equipment: coloured paper, light sign"""
    c = M(*PART_COL[n]); pa = M('#FFF1D6', '#C9A2A8', '#FFFFFF')
    o = part(rr(-40,-42,80,86,3), c, (0,0), hi=None, inner=fill('M-50,-34h100v10h-100z', c.s, .8) + fill('M30,-50h20v110h-20z', c.s, .55))
    o += at(-2, 3, sign(n, '#FFF8E8', c.s), .92)
    for y in (-54, 35):
        o += part(rr(-51,y,102,21,10.5), pa, (0,6)) + line(f'M-41,{f(y+6.5)}V{f(y+14.5)}M41,{f(y+6.5)}V{f(y+14.5)}', 4, '#B98AA0')
    return o

def bow(m, k=1):
    o = part(sm([(0,0,.4),(-10,-22),(-36,-28),(-42,-10),(-28,2)]), m, (5,6)) + part(sm([(0,0,.4),(10,-22),(36,-28),(42,-10),(28,2)]), m, (5,6))
    return o + part(rr(-10,-12,20,18,7), m, (4,5))
def gift(m=PINK, rib=GOLD, face=''):
    o = part(rp([(-44,-12,3),(44,-12,3),(41,52,8),(-41,52,8)]), m, (9,8), inner=fill('M-60,-20h120v12h-120z', m.s, .8))
    if not face: o += part(rp([(-10,-12,1),(10,-12,1),(10,52,1),(-10,52,1)]), rib, (5,0))
    o += part(rr(-51,-26,102,25,8), m, (6,8)) + part(rp([(-11,-26,1),(11,-26,1),(11,-1,1),(-11,-1,1)]), rib, (5,5))
    return o + at(0, -26, bow(rib)) + face
def parcel():
    """fixed pack: brown paper, string, a moon as its stamp"""
    m = M('#E0A566', '#9A5A4C', '#FFD79C')
    o = part(rr(-52,-38,104,90,10), m, (9,10), inner=fill('M-60,2H60V15H-60ZM-22,-60H-9V80H-22Z', '#D92E50') + fill('M-60,2H60V6H-60ZM-22,-60H-18V80H-22Z', '#FF6A70'))
    o += at(-16, 8, part(sm([(0,0,.4),(-8,-16),(-26,-18),(-28,-4),(-14,3)]), RED, (4,5)) + part(sm([(0,0,.4),(8,-16),(26,-18),(28,-4),(14,3)]), RED, (4,5)) + part(ell(0,-2,7.5), RED, (3,3)))
    return o + fill(rr(13,-29,30,24,4), '#FFF4DC') + fill('M30,-25A8,8 0 1 0 35,-12A7,7 0 1 1 30,-25Z', '#6A5BEA')
# ================================================================ the chest that sleeps
class CK:   # wood, metal, night-cap
    Lan = dict(wd=M('#3E8CFF','#2248B0','#94C4FF'), me=M('#DCE6FF','#8C95CE','#FFFFFF'), cap=None)
    Zi = dict(wd=M('#A55CF5','#5A2AA8','#D6AAFF'), me=GOLD, cap=(M('#F06AA8','#9A3282','#FFA6C6'), M('#FFB3D2','#C25C9E')))
    Red = dict(wd=M('#F4455A','#9C1F52','#FF9A8E'), me=GOLD, cap=None)
    Wood = dict(wd=M('#D9822E','#8E3F2E','#FFBE62'), me=GOLD, cap=None)
def chest_box(k):
    """box, 200 wide, 0,0 = ground"""
    wd, me = k['wd'], k['me']; o = ''
    if S.W > 7:      # small picture: corner plates in place of bands
        plates = ''.join(fill(f'M{x*120},-100H{x*60}L{x*56},10H{x*120}Z', me.b) + (fill('M88,-100H120V10H80Z', me.s) if x > 0 else '') + line(f'M{x*60},-100L{x*56},10', S.W*.9) for x in (-1, 1))
        return part(rp([(-95,-92,4),(95,-92,4),(88,0,16),(-88,0,16)]), wd, (0,12), hi=None, inner=fill('M-56,-100h112v28h-112z', wd.s, .75) + plates)
    for x in (-72, 72): o += part(rp([(x-17,-14,4),(x+17,-14,4),(x+13,3,7),(x-13,3,7)]), me, (4,5))
    o += part(rp([(-95,-92,4),(95,-92,4),(87,-5,14),(-87,-5,14)]), wd, (12,11), inner=line('M-100,-46H100', 4.5, wd.s) + fill('M-110,-100h220v26h-220z', wd.s, .75))
    for x in (-1, 1):
        o += part(rp([(x*72-14,-92,2),(x*72+14,-92,2),(x*66+14,-5,5),(x*66-14,-5,5)]), me, (6,0)) + fill(ell(x*71,-62,4), me.s) + fill(ell(x*68,-22,4), me.s)
    return o
def chest_lid(k, awake=0):
    """lid, 0,0 = middle of the hinge line, 214 wide, 92 high; awake None = no eyes"""
    wd, me = k['wd'], k['me']; d = sm([(-98,2,.05),(-97,-40),(-76,-80),(0,-92),(76,-80),(97,-40),(98,2,.05)])
    if S.W > 7:
        plates = ''.join(fill(f'M{x*120},10H{x*60}V-40Q{x*60},-70 {x*46},-100H{x*120}Z', me.b) + (fill('M86,10V-40Q86,-70 74,-100H120V10Z', me.s) if x > 0 else '') + line(f'M{x*60},10V-40Q{x*60},-70 {x*46},-100', S.W*.9) for x in (-1, 1))
        o = part(d, wd, (0,0), hi=None, inner=fill('M-100,-100H100V-80Q0,-92 -100,-78Z', wd.h) + plates)
    else:
        o = part(d, wd, (13,14), inner=fill(sm([(-50,-78),(-20,-84),(-22,-77),(-50,-70)]), wd.h, .8))
        for x in (-1, 1):
            o += part(sm([(x*72-14,2,.05),(x*72-14,-40,.8),(x*60-13,-87 if x > 0 else -83,.05),(x*60+13,-83 if x > 0 else -87,.05),(x*72+14,-40,.8),(x*72+14,2,.05)]), me, (6,3)) + fill(ell(x*72,-30,4), me.s)
    o += part(rr(-107,-13,214,26,9), me, (4,8))
    return o if awake is None else o + chest_eyes(awake)
def chest_eyes(awake):
    """0,0 as the lid"""
    if awake: return ''.join(fill(ell(x,-46,12,16), INK) + fill(ell(x-3.5,-53,4.6,5.6), '#FFFFFF') for x in (-28, 28))
    return ''.join(line(f'M{x-15},-47Q{x},-31 {x+15},-47', max(S.W*1.05, 6.5)) for x in (-28, 28))
def chest_lock(k):
    """0,0 = its hook on the lid"""
    q = 1.2 if S.W > 7 else 1
    return at(0, 0, part(rp([(-21,-12,8),(21,-12,8),(19,22,12),(0,35,8),(-19,22,12)]), k['me'], (6,7), w=S.W/q) + (fill(ell(0,6,6.5), INK) + line('M0,8V18', 6) if q == 1 else line('M0,5V14', 11)), q)
def nightcap2(k):
    """0,0 = middle of the band, the tip hangs to the right"""
    py, st = k
    if S.W > 7:     # small picture: no gap between band and tip
        o = part(sm([(-52,0,.4),(-46,-40),(-10,-66),(44,-60),(84,-26),(92,8,.4),(40,8,.4)]), py, (8,9), det=fill('M-60,-16Q10,-46 110,-44V-16Q20,-20 -60,10Z', mat(st).b))
        return o + part(ell(86,14,21), WHT, (5,6)) + part(rr(-60,-15,112,32,16), WHT, (3,8))
    o = part(sm([(-50,0,.4),(-44,-38),(-14,-62),(34,-62),(76,-38),(98,8),(80,14,.6),(60,-14),(46,0,.4),(0,8)]), py, (9,9), det=fill('M-60,-22Q0,-44 110,-34L104,-14Q0,-24 -60,-2Z', mat(st).b))
    return o + part(ell(91,20,17), WHT, (5,6)) + part(rr(-58,-13,112,28,14), WHT, (4,8))
def chest(k='Lan', awake=0, cap=True):
    k = getattr(CK, k) if isinstance(k, str) else k
    o = chest_box(k) + at(0,-94, chest_lid(k, awake)) + at(0,-92, chest_lock(k))
    if cap and k['cap']: o += put(-8, -174, lambda: nightcap2(k['cap']), 1 if S.W < 7 else .95, -4)
    return o

ITEMS = {
 'Item_Diamond': diamond, 'Item_Gold': coin, 'Item_Dream': bottle, 'Item_Stamina': bolt, 'Item_Exp': crystal_xp,
 'Item_KeySmall': lambda: put(-3, -1, key, 1.02, 45), 'Item_KeyLarge': lambda: put(-3, -1, lambda: key(True), 1, 45),
 'Item_CarnivalMedal': lambda: put(0, 1, medal, 1.02), 'Item_Cocoa': lambda: put(-4, 6, cocoa, 1.05),
 **{f'Item_Scroll_{n}': (lambda n=n: scroll(n)) for n in range(1, 7)},
 'Item_Pack_Fixed': parcel,
 'Item_Pack_Choose': lambda: gift() + put(34, 30, hand, .62, -18),
 'Item_Pack_Diamond': lambda: put(0, 54, lambda: gems((0,-126,1.1,3),(-34,-104,1.1,-14),(34,-104,1.1,12)) + bag(PINK), .68),
 'Item_Scroll_Random': lambda: scroll(0),
 'Item_Chest_Small': lambda: put(0, 48, lambda: chest('Lan'), .56), 'Item_Chest_Large': lambda: put(-1, 54, lambda: chest('Zi'), .52),
 'Item_Chest_Super': lambda: put(0, 48, lambda: chest('Red', 1), .56),'Item_Chest_Wood': lambda: put(0, 48, lambda: chest('Wood'), .56),
}
def make_items():
    for n, fn in ITEMS.items(): pic('items', n, 128, 128, fit(fn(), 128, 128))

# ================================================================ piles of the shop, 240 x 200, ground at y = 84
def dg():
    """one diamond of a pile, 56 wide, 46 high"""
    t = lambda c, *p: fill('M'+'L'.join(f'{x},{y}' for x, y in p)+'Z', c)
    return part(rp([(-16,-21,3),(16,-21,3),(28,-5,4),(0,25,4),(-28,-5,4)]), DIA, (0,0), hi=None, inner=t('#D8FBFF',(-40,-5),(-40,-30),(40,-30),(40,-5)) + t('#FFFFFF',(-10,-5),(0,-24),(10,-5)) +
        t('#38B0F4',(-40,-5),(-9,-5),(0,30)) + t('#5FDCFF',(-10,-5),(10,-5),(0,30)) + t('#2D78E6',(9,-5),(40,-5),(0,30)))
def gems(*p): return ''.join(put(x, y, dg, k, r) for x, y, k, r in p)
def ground(w, y=84): return fill(ell(8, y, w, max(9, w*.13)), '#0C0D30', .38)
def bag(m, w=1):
    """pillow case standing open, 0,0 = ground, 150 wide; whatever is in it is drawn before"""
    o = part(sm([(-52,-92,.5),(-66,-60),(-74,-22),(-58,0,.5),(58,0,.5),(74,-22),(66,-60),(52,-92,.5),(0,-80)]), m, (13,12), det=fill(''.join(f'M{x},-110h13l{dx},120h-13Z' for x, dx in ((-58,-16),(-26,-6),(8,3),(42,12))), m.h, .6))
    return o + part(sm([(-62,-96,.6),(0,-84),(62,-96,.6),(60,-76,.6),(0,-64),(-60,-76,.6)]), WHT, (3,8)) 
def bucket():
    """0,0 = ground, 140 wide at the rim"""
    o = part(rp([(-66,-86,4),(66,-86,4),(50,0,10),(-50,0,10)]), STL, (13,6), inner=fill('M-80,-34h160v12h-160z', STL.s, .6) + fill('M-44,-90L-34,10H-24L-32,-90Z', '#FFFFFF', .55))
    return o + part(rr(-74,-96,148,20,10), STL, (4,7)) + part(ell(-67,-74,8), DSTL, (3,3)) + part(ell(67,-74,8), DSTL, (3,3)) + line('M-67,-74Q-62,-18 0,-16Q62,-18 67,-74', 12, INK) + line('M-67,-74Q-62,-18 0,-16Q62,-18 67,-74', 4.5, '#F2384E')
def chest_open(k, content='', up=62, tilt=-5, look=1, light='#FFE27A'):
    """awake, wide open; 0,0 = ground"""
    k = getattr(CK, k) if isinstance(k, str) else k
    o = part(rp([(-94,-84,3),(-96,-100-up,3),(96,-108-up,3),(94,-84,3)]), M('#7A2F4E','#7A2F4E'), (0,0), hi=None, inner=fill(ell(0,-88,92,56+up*.3), '#F08A2A') + fill(ell(0,-88,70,40+up*.25), light))
    o += put(0, -96-up, lambda: chest_lid(k, 1), 1, tilt)
    return o + content + chest_box(k) + at(0,-80, part(rr(-17,-12,34,22,7), k['me'], (5,6)))
def side_coin(r=0): return part(rr(-27,-8,54,16,7), GOLD, (0,6))
def stack(n, x=0, y=0, w=1):
    return ''.join(put(x+(0,3,-2,1,-3,2,0)[i%7], y-8-15*i, side_coin, 1) for i in range(n))
def facecoin(): 
    return part(ell(0,0,26), GOLD, (5,6)) + fill(ell(0,0,16.5), '#E98A18') + fill(ell(1,1.5,15.5), '#FFDE5E') + text(0,1,'G',20,'#C2560E',o=0)
def coins(*p): return ''.join(put(x, y, facecoin, k, r) for x, y, k, r in p)
def barrow():
    """night shift barrow, 0,0 = ground under the wheel side middle, 210 wide"""
    o = line('M62,-46L112,-62', 17, INK) + line('M62,-46L112,-62', 6, '#8E9CC9') + line('M98,-57L112,-62', 17, INK) + line('M100,-58L111,-61.5', 7, '#F2384E')
    o += line('M46,-40L60,-4H40', 16, INK) + line('M46,-40L60,-4H40', 5.5, '#8E9CC9')
    o += part(ell(-58,-26,27), DSTL, (5,6)) + part(ell(-58,-26,10), STL, (3,3), w=S.W*.8)
    return o + part(rp([(-98,-96,6),(84,-96,6),(52,-32,10),(-50,-32,10)]), ORG, (11,10), inner=fill('M-120,-100h240v14h-240z', ORG.s, .55))
def make_piles():
    P = {}
    P['Gem_1'] = ground(66) + at(0, 84, gems((-20,-42,1.8,-8),(46,-25,1.15,16)))
    P['Gem_2'] = ground(90) + at(0, 84, gems((2,-78,1.3,5),(-50,-34,1.35,-14),(54,-33,1.35,12),(3,-30,1.4,-3)))
    P['Gem_3'] = ground(98) + at(0, 84, gems((-4,-108,1,-6),(-34,-74,1.05,-16),(32,-76,1.05,14),(-66,-32,1.05,-20),(68,-31,1.05,18),(0,-66,1.1,3),(-34,-28,1.12,8),(35,-27,1.12,-8),(0,-24,1.1,2)))
    P['Gem_4'] = ground(92) + at(0, 84, gems((-2,-124,1.05,4),(-34,-106,1,-16),(32,-106,1,16),(0,-96,1.1,-4)) + bag(PINK) + gems((-74,-22,.95,-14),(80,-20,.9,16)))
    P['Gem_5'] = ground(96) + at(0, 84, gems((0,-142,1.05,3),(-34,-120,1.05,-14),(34,-120,1.05,14),(-58,-100,.95,-24),(58,-100,.95,24),(0,-106,1.15,-3)) + bucket() + gems((-80,-22,1,-16),(84,-21,.95,14),(52,-16,.75,-8)) + twinkle(-92,-126,11) + twinkle(88,-150,9))
    P['Gem_6'] = ground(112) + at(0, 84, put(0, 0, lambda: chest_open('Zi', gems((-56,-100,1.5,-14),(58,-100,1.5,12),(0,-108,1.6,-3),(-28,-86,1.5,8),(32,-86,1.5,-6)), up=58), .84) + gems((-94,-22,1.1,-14),(96,-22,1.1,14),(-58,-14,.8,10)) + twinkle(-102,-120,13) + twinkle(104,-150,11) + twinkle(108,-84,8))
    P['Gold_1'] = ground(74) + at(0, 84, stack(4,-34) + stack(6,20,0) + stack(2,66-4,0) + coins((-8,-20,.9,0)))
    P['Gold_2'] = ground(96) + at(0, 84, coins((-4,-120,1.05,0),(-36,-106,1,0),(32,-108,1,0),(0,-98,1.05,0)) + bag(SKY) + stack(2,-82) + coins((78,-23,.95,0)))
    P['Gold_3'] = ground(104) + at(-4, 84, coins((-10,-146,1.05,0),(-42,-126,1.05,0),(24,-128,1.05,0),(-72,-108,1,0),(54,-108,1,0),(-8,-116,1.1,0),(-40,-100,1,0),(24,-100,1,0)) + barrow() + twinkle(-86,-142,11) + twinkle(76,-152,9))
    for n, b in P.items(): pic('mainui', 'MainUI_Shop_'+n, 240, 200, fit(b, 240, 200, 2, cy=.6))

# ================================================================ frames that stretch
QUAL = {'gray': ('#8E9AC8','#4A5290','#C6D0F6'), 'green': ('#4FCB4A','#1F7F58','#A6F07A'), 'blue': ('#3E8CFF','#2248B0','#94C4FF')}
def slab(w, h, cols, r=26, edge=12, gloss_h=None, lw=6):
    """plate round 0,0; straight gloss, so that it may be stretched. The ink lies inside w and h"""
    x, y = -w/2+lw, -h/2+lw; W, H = w-2*lw, h-2*lw; b, e, l = cols
    o = fill(rr(x-lw, y-lw, w, h, r+lw), INK) + fill(rr(x, y, W, H, r), e) + fill(rr(x, y, W, H-edge, r), l) + fill(rr(x, y+4.5, W, H-edge-4.5, r-1), b)
    if gloss_h: o += fill(f'M{f(x+7)},{f(y+gloss_h)}v{f(-gloss_h+r+2)}q0,{f(-r+7)} {f(r-7)},{f(-r+7)}h{f(W-2*r)}q{f(r-7)},0 {f(r-7)},{f(r-7)}v{f(gloss_h-r-2)}Z', l, .32)
    return o
def hole(x, y, w, h, r, c, lip):
    """sunk field: dark upper edge, light lower lip"""
    return fill(rr(x, y, w, h+4, r), lip) + fill(rr(x, y, w, h, r), mix(c, '#0B0822', .45)) + fill(rr(x, y+5, w, h-5, r-1), c)
def make_frames():
    for n, (b, e, l) in QUAL.items():
        w, h = 310, 400
        o = slab(w, h, (b, e, l), 34, 16) + hole(-w/2+22, -h/2+24, w-44, h-146, 22, mix(b, e, .62), mix(b, l, .55))
        pic('giftpack', 'item_bg_'+n, w, h, o, cut='60 60 60 152')
    for n, q in (('2','gray'), ('3','green'), ('4','blue')):
        b, e, l = QUAL[q]
        if q == 'blue': b, e, l = '#6C7BFF', '#3036B8', '#C0CCFF'
        pic('giftpack', 'imgbig_'+n, 120, 120, slab(120, 120, (b, e, l), 22, 9) + hole(-44, -44, 88, 76, 14, mix(b, e, .72), mix(b, l, .5)), cut='36 36 36 46')
    for n, c in (('Green', 'green'), ('Yellow', 'orange')):
        pic('levelinvest', 'LevelInvest_PurchaseBar_'+n, 200, 132, slab(200, 132, PC[c], 36, 16, 46), cut='60 58 60 62')

# ================================================================ portraits: who was awake that night. 110 x 110, heads in the units of the hero
FACE = [(-36,-160),(-38,-134),(-26,-109),(8,-98),(40,-108),(51,-133),(48,-160),(4,-182)]
BODY = [(-27,-106),(24,-106),(36,-78),(38,-44,.45),(2,-36),(-38,-44,.45),(-38,-78)]
def eyes(y=-131.5, k=1, smile=0, c=INK):
    o = ''
    for x, rx in ((11,7.8),(37,6.8)):
        if smile: o += line(f'M{f(x-rx-1)},{y+3}Q{x},{y-11} {f(x+rx+1)},{y+3}', S.W*.95, c)
        else: o += fill(ell(x,y,rx*k,11*k), c) + fill(ell(x-2,y-4.5*k,3.1*k,3.9*k), '#FFFFFF')
    return o
def head(skin=SKIN, inner='', brow='#7A2030', by=0, cheeks='#FF8562', eye=None, mouth=1, shade=-153, pts=FACE):
    o = part(sm(pts), skin, (8,9), inner=(fill(ell(-5,-117,9,6), cheeks, .75) + fill(ell(46,-117,6.5,6), cheeks, .75) if cheeks else '') + inner + (fill(f'M-60,-200H70V{shade}Q0,{shade+9} -60,{shade+4}Z', SH, .3) if shade else ''))
    o += (eyes() if eye is None else eye)
    if brow: o += line(f'M0,{-149+by}Q9,{-154+by} 19,{-150+by}', S.W*1.2, brow) + line(f'M31,{-150+by}Q39,{-154+by} 46,{-149+by}', S.W*1.15, brow)
    if mouth == 1: o += line('M13,-110Q24,-101 34,-111', S.W*.85)
    if mouth == 2: o += part(sm([(10,-113,.3),(24,-111),(37,-114,.3),(32,-101),(16,-100)]), M('#7A1F4E','#7A1F4E'), (0,0), hi=None, w=S.W*.8, inner=fill(ell(25,-99,9,5),'#F0708A') + fill('M8,-116H40V-109H8Z','#FFFFFF'))
    return o
def ear(skin=SKIN): return part(sm([(-41,-140),(-31,-143),(-25,-131),(-30,-118),(-40,-121)]), skin, (4,5))
def coat(m, inner='', det=''): return part(sm(BODY), m, (10,9), inner=inner, det=det)
def scarf(m=RED): return part(sm([(-31,-108),(0,-114),(33,-109),(37,-95),(4,-85),(-33,-93)]), m, (3,7))
def helmet(m=YEL, strap=None):
    st = strap or '#4A3A86'; lt = mix(m.b,'#FFFFFF',.55); dk = mix(m.b,m.s,.6)
    o = part(sm([(-48,-161,.25),(-43,-193),(-9,-216),(31,-212),(54,-189),(57,-163,.25),(4,-155)]), m, (10,10), inner=fill('M-2,-221Q16,-205 14,-155H26Q30,-201 14,-221Z', dk) + fill('M-7,-221Q10,-205 8,-155H20Q24,-201 8,-221Z', lt) +
             fill(sm([(-33,-191),(-20,-204),(-12,-201),(-27,-181),(-35,-179)]), '#FFF8D0', .9) + fill('M-60,-181Q0,-167 70,-182V-171Q0,-157 -60,-170Z', st))
    o += part(rp([(-55,-169,9),(71,-173,10),(75,-155,9),(-54,-151,9)],9), m, (4,9))
    return o + part(ell(24,-182,16.5), DSTL, (5,6)) + fill(ell(24,-182,10), '#FFE98A') + fill(ell(22.5,-183.5,7), '#FFFDE6')

def p_hero(): return figures.hero(portrait=True)
def p_partner():
    """she drives the street sweeper"""
    hr = M('#7A3FA8','#42206E','#B57FE0')
    tail = part(sm([(-30,-160),(-62,-166),(-80,-140),(-74,-104),(-84,-84,.2),(-56,-92),(-44,-120)]), hr, (8,9)) + part(ell(-47,-150,9), PINK, (3,4))
    fringe = fill('M-50,-180H-8L-12,-146Q-20,-132 -30,-128Q-34,-140 -50,-140Z', hr.b)
    return tail + coat(ORG, det=fill('M-29,-110h13v70h-13zM18,-110h12v70h-12z','#FFF1B0')) + scarf(TEAL) + head(M('#E8A070','#B0604E','#FFD0A0'), inner=fringe, brow='#42206E', mouth=2) + ear(M('#E8A070','#B0604E','#FFD0A0')) + helmet(M('#34C7B5','#1B7288','#A6F7DC'), '#5A2F7E')
def p_offduty():
    """the hero before his shift: bed hair, sleep mask"""
    hair = part(sm([(-34,-128,.2),(-46,-138),(-62,-140,.15),(-54,-158),(-66,-174,.15),(-48,-186),(-50,-206,.15),(-28,-204),(-18,-220,.15),(-2,-208),(16,-222,.15),(26,-206),(48,-210,.15),(50,-190),(66,-184,.15),(58,-166),(52,-148,.3),(36,-152,.3),(16,-150,.3),(-6,-152,.3),(-20,-150,.3),(-26,-136,.3)]), HAIR, (8,9))
    mask = line('M-46,-176Q0,-160 56,-178', 16, INK) + line('M-46,-176Q0,-160 56,-178', 6, '#3A2E9E') + part(sm([(-14,-182),(6,-186),(24,-181),(42,-187),(56,-182),(56,-164),(44,-156),(28,-160),(22,-166),(14,-158),(-4,-156),(-16,-166)]), M('#6A5BEA','#3A2E9E','#A99CFF'), (4,5)) + line('M-4,-172q7,7 14,0M34,-173q7,6 13,-1', 5, '#FFF3C8')
    lids = eyes() + fill('M0,-146H20V-135Q11,-139 2,-135ZM29,-146H46V-136Q38,-139 30,-135Z', SKIN.b) + line('M1,-135H20M30,-135H45', S.W*.9)
    return coat(BLU) + part(sm([(-30,-108),(4,-100),(34,-108),(30,-92),(4,-84),(-30,-92)]), BLU, (3,6)) + head(eye=lids, by=-1, shade=None, mouth=0, brow='#7A2030') + line('M16,-107H32', S.W*.85) + ear() + hair + mask
def p_pigeon():
    """sergeant of the guard pigeons"""
    bl = M('#F1F4FF','#9DA6E0','#FFFFFF')
    o = part(sm([(-40,-20),(-44,-76),(-20,-104),(24,-104),(46,-76),(44,-20)]), bl, (10,9), inner=fill(sm([(-60,-104),(-20,-84),(24,-84),(60,-106),(50,-66),(2,-58),(-50,-64)]), '#5FC9B0'))
    o += part(sm([(-44,-120),(-34,-168),(6,-184),(42,-166),(50,-124),(34,-94),(0,-88),(-32,-96)]), bl, (10,10), inner=fill('M-60,-108Q0,-82 60,-112V-60H-60Z', '#8E7BE8'))
    o += part(rp([(32,-136,5),(76,-122,8),(34,-106,5)]), M('#FF9A2E','#C4501C','#FFD08A'), (3,6)) + line('M36,-121L62,-121', S.W*.7) + fill(ell(30,-138,5,4), '#FFFFFF')
    o += fill(ell(12,-134,10,13), INK) + fill(ell(9,-140,4,5), '#FFFFFF') + line('M-4,-154L22,-149', S.W*1.2)
    return o + helmet()
def p_baker():
    """up since two"""
    hat = part(sm([(-36,-160,.3),(-46,-186),(-62,-206),(-44,-232),(-12,-228),(8,-244),(34,-230),(60,-230),(70,-206),(54,-186),(48,-160,.3),(4,-152)]), M('#FFFFFF','#B9B0E0','#FFFFFF'), (9,10), inner=line('M-18,-178L-22,-200M10,-176V-204M36,-178L40,-200', 5, '#C9C4F0')) + part(rr(-44,-170,98,24,9), M('#FFFFFF','#C9C4F0','#FFFFFF'), (4,8))
    mo = M('#7A4A3A','#4A2838','#A8705A')
    tash = part(sm([(22,-117,.5),(10,-119),(-2,-108),(-8,-112,.2),(-4,-98),(12,-99),(22,-107,.5),(32,-99),(46,-99),(51,-112,.2),(44,-108),(34,-119)]), mo, (3,4), w=S.W*.8)
    return coat(M('#FFFFFF','#B9B0E0','#FFFFFF')) + scarf(RED) + head(M('#FFC79A','#E0805E','#FFE8C4'), by=2, brow=mo.s, mouth=0) + fill(ell(25,-121,7,5.5), '#F0805E') + tash + ear(M('#FFC79A','#E0805E','#FFE8C4')) + hat
def p_nurse():
    """night sister"""
    hr = M('#3A3272','#1F1A4A','#6A62B8'); sk = M('#B8704E','#7A3E48','#E0A078')
    back = part(sm([(-40,-180),(-64,-150),(-62,-112),(-40,-98),(36,-98),(60,-116),(62,-150),(44,-184)]), hr, (9,9))
    top = part(sm([(-46,-130,.3),(-48,-172),(-8,-196),(34,-190),(56,-166),(54,-132,.3),(44,-156),(22,-166),(-8,-158),(-28,-148)]), hr, (7,8))
    cap = part(rp([(-30,-182,5),(-36,-214,8),(4,-222,14),(48,-212,8),(44,-182,5),(6,-190,20)]), M('#FFFFFF','#B9B0E0','#FFFFFF'), (5,7)) + fill('M2,-213h8v7h7v8h-7v7h-8v-7h-7v-8h7z', '#F2384E')
    return back + coat(M('#8FE0E8','#3E8CB0','#E0FFFF')) + part(rp([(-28,-108,4),(0,-84,4),(28,-108,4),(36,-96,6),(4,-70,6),(-36,-94,6)]), M('#FFFFFF','#B9B0E0','#FFFFFF'), (3,5)) + head(sk, brow='#1F1A4A', cheeks='#F0705E', mouth=1, shade=None) + top + cap
def p_post():
    """old postman who never could sleep"""
    bd = M('#F3EEFF','#A79AD6','#FFFFFF'); un = M('#3E62C8','#263A88','#7F9CFF')
    beard = part(sm([(-38,-136,.3),(-44,-108),(-26,-78),(10,-66),(40,-82),(54,-112),(50,-136,.3),(40,-118),(24,-120),(6,-116),(-14,-122)]), bd, (8,9)) + line('M14,-105Q23,-99 32,-106', S.W*.8)
    cap = part(sm([(-46,-172,.3),(-58,-200),(-30,-222),(20,-226),(62,-206),(60,-172,.3),(4,-166)]), un, (9,10)) + part(rr(-48,-184,106,19,7), M('#2B3A88','#1B2460','#5A70D0'), (4,6)) + part(sm([(6,-168,.3),(60,-172,.3),(82,-158),(44,-155),(10,-158)]), M('#3A3470','#1F1A4A','#7A70C0'), (3,5)) + part(ell(18,-196,11), GOLD, (3,4))
    nose = part(sm([(20,-126),(34,-128),(36,-115),(24,-111)]), M('#FFB08A','#D8705A','#FFD8B4'), (3,4), w=S.W*.75)
    return coat(un) + head(M('#FFCBA4','#D88A6E','#FFE8CC'), brow='#FFFFFF', by=0, mouth=0, shade=None) + beard + nose + ear(M('#FFCBA4','#D88A6E','#FFE8CC')) + cap
def p_stars():
    """looks at the stars from the roof"""
    hr = M('#FFB23E','#C4622A','#FFE08A')
    back = part(sm([(-34,-188),(-62,-170),(-70,-130),(-56,-92),(-20,-92),(30,-96),(58,-100),(66,-140),(56,-176),(16,-198)]), hr, (9,9))
    fr = part(sm([(-44,-128,.2),(-52,-168),(-16,-196),(30,-194),(58,-168),(58,-130,.2),(48,-158),(26,-164),(6,-156),(-14,-166),(-30,-150)]), hr, (7,8))
    gl = ''
    for x, r in ((8,16),(39,14.5)): gl += part(ell(x,-131,r), M('#BFF0FF','#7FC4F0','#FFFFFF'), (4,5), w=S.W*.95) + fill(ell(x+1,-130,6.5,8.5), INK) + fill(ell(x-1.5,-134,2.6,3.2), '#FFFFFF')
    pin = put(-34,-176, lambda: part(rp(star(5,15,8),3), GOLD, (3,4), w=S.W*.85), 1, -10)
    return back + coat(VIO) + scarf(M('#FFE27A','#E0903A','#FFFAD0')) + head(M('#FFD0B0','#E08A7A','#FFEBD8'), eye='', brow='#C4622A', by=-3, mouth=2, shade=None) + fr + gl + line('M23,-134h2', S.W) + pin
def p_kid():
    """reads under the blanket, in the pyjamas of a dinosaur"""
    g_ = M('#6FD84E','#2B8C5A','#C8FFA0'); k = ''
    for x, y, r in ((-52,-180,-48),(-30,-206,-22),(2,-216,4)): k += put(x, y, lambda: part(rp([(-14,10,3),(0,-20,5),(14,10,3)]), M('#FFB23E','#D8602E','#FFE08A'), (4,5)), 1, r)
    hood = part(sm([(-50,-96),(-64,-140),(-48,-188),(4,-210),(54,-190),(68,-144),(56,-98),(4,-84)]), g_, (11,11)) + part(ell(-10,-192,11,12), M('#FFFFFF','#C9C4F0','#FFFFFF'), (2,3), w=S.W*.9) + part(ell(34,-194,11,12), M('#FFFFFF','#C9C4F0','#FFFFFF'), (2,3), w=S.W*.9) + fill(ell(-7,-190,5.5,7), INK) + fill(ell(36,-192,5.5,7), INK)
    kf = [(-30,-150),(-36,-130),(-24,-106),(8,-98),(38,-106),(50,-130),(44,-152),(8,-168)]
    teeth = fill('M-30,-160l8,13l9,-14l8,12l9,-13l8,13l9,-13l8,14l8,-13V-180H-30Z', '#FFFFFF')
    return k + coat(g_) + hood + head(pts=kf, brow=None, eye=eyes(-129,1.05), shade=-158, mouth=2, inner=fill('M-12,-170Q6,-150 20,-152L14,-172Z', HAIR.b))
def p_granny(hat=False):
    """knits against the dark; under a hat without her bun"""
    hr = M('#E3DCFF','#8F82CC','#FFFFFF'); sk = M('#FFCFB0','#D88E80','#FFEBD8')
    bun = '' if hat else part(ell(-2,-208,25,21), hr, (6,7)) + line('M-40,-226L40,-190', 12, INK) + line('M-40,-226L40,-190', 5, '#F2384E') + part(ell(-43,-227,8), GOLD, (2,3), w=S.W*.8)
    top = part(sm([(-46,-124,.3),(-54,-158),(-20,-192),(30,-190),(58,-160),(56,-128,.3),(46,-154),(14,-172),(-24,-152)]), hr, (7,8))
    gl = line('M-36,-136L-6,-133M24,-131h4', S.W*.8) + ''.join(f'<path d="{ell(x,-130,r)}" fill="#FFFFFF" fill-opacity=".5" stroke="{INK}" stroke-width="{f(S.W*.8)}"/>' for x, r in ((9,15),(41,13))) + line('M2,-127q7,-9 14,0M35,-127q6,-9 12,0', S.W*.95)
    return coat(M('#D94A8C','#7E2470','#FF9CC4')) + part(sm([(-36,-106),(4,-94),(40,-106),(44,-84),(4,-70),(-42,-84)]), M('#FFE27A','#E0903A','#FFFAD0'), (4,7)) + bun + head(sk, eye='', brow=None, mouth=1, shade=None) + top + gl
def p_cat():
    """street cat with the night radio"""
    fu = M('#FF9A3E','#C4502E','#FFD08A'); cr = M('#FFF4DC','#C9AED0','#FFFFFF')
    o = part(sm([(-40,-20),(-42,-76),(-16,-100),(24,-100),(44,-76),(44,-20)]), fu, (10,9), inner=fill(ell(10,-60,18,36), cr.b))
    for d_, i_ in (([(-52,-150,.3),(-58,-214,.2),(-12,-184,.4)],[(-46,-166),(-50,-198),(-24,-182)]), ([(58,-154,.3),(58,-216,.2),(16,-184,.4)],[(50,-168),(52,-200),(28,-182)])): o += part(sm(d_, k=.3), fu, (6,7), inner=fill(rp(i_,4), '#FF9AB8'))
    o += part(sm([(-58,-126),(-50,-168),(4,-188),(56,-168),(66,-126),(44,-98),(4,-90),(-38,-98)]), fu, (11,11), inner=fill('M-6,-200h10l-3,30h-6zM10,-200h10l-2,26h-7zM-60,-140l22,4v7l-22,-1zM70,-142l-20,5v7l20,-2z', fu.s) + fill(sm([(-14,-112),(10,-122),(36,-112),(40,-96),(12,-84),(-18,-96)]), cr.b))
    o += fill(ell(-11,-135,9,12), INK) + fill(ell(34,-135,9,12), INK) + fill(ell(-14,-140,3.6,4.6), '#FFFFFF') + fill(ell(31,-140,3.6,4.6), '#FFFFFF')
    o += fill(rp([(5,-120,3),(19,-120,3),(12,-112,3)]), '#D8405E') + line('M-1,-105Q6,-100 12,-108Q18,-100 25,-105', S.W*.8)
    arc_ = 'M-54,-140Q-52,-206 4,-206Q60,-206 62,-140'
    o += line(arc_, 19, INK) + line(arc_, 8, '#4468DE') + line('M-50,-160Q-42,-202 4,-203', 3, '#A0B8FF')
    for x in (-58, 65): o += part(rr(x-13,-156,26,42,12), SKY, (4,6))
    return o
def p_cool():
    """hero of a hundred nights"""
    gl = line('M-36,-138L4,-141', S.W) + part(rp([(-4,-145,4),(53,-147,4),(50,-124,10),(34,-122,10),(27,-136,4),(20,-122,10),(4,-121,10)]), M('#3A2E7E','#1F1A4A','#8C7BE8'), (3,5), w=S.W*.9, inner=fill('M6,-150l8,0l-8,34h-8zM38,-150l7,0l-8,34h-7z','#9C8CF8',.8))
    hd = head(inner=fill('M-50,-180H-14L-13,-143L-21,-130L-27,-139L-40,-128L-50,-150Z', HAIR.b), eye='', brow=None, mouth=0) + line('M14,-108Q26,-103 35,-112', S.W*.85)
    tail = part(sm([(-18,-104),(-42,-113),(-64,-104),(-88,-112,.2),(-82,-96),(-92,-80,.2),(-62,-84),(-40,-92),(-16,-90)]), VIO, (3,7))
    return tail + coat(M('#3A4488','#20265A','#7F8CE0'), det=fill('M-29,-110h13v70h-13zM18,-110h12v70h-12z','#FFE27A')) + scarf(VIO) + hd + gl + ear() + helmet(M('#4A52A0','#262A62','#9AA6F0'), '#FFC92E')
PORTRAITS = [(p_hero,'#4468DE'), (p_partner,'#F06AA8'), (p_offduty,'#FFB23E'), (p_pigeon,'#5A50C8'), (p_baker,'#E8623E'), (p_nurse,'#F4708A'), (p_post,'#3FA86A'), (p_stars,'#3A3FA0'),
             (p_kid,'#9A5CF0'), (p_granny,'#2FA0A8'), (p_cat,'#6A5BEA'), (p_cool,'#F28A1E')]
PDY = dict(p_baker=11, p_granny=4, p_cat=-4, p_stars=-3, p_nurse=2, p_kid=3)
def make_portraits():
    for i, (fn, c) in enumerate(PORTRAITS):
        t = rr(-55,-55,110,110,22); k = .68; S.W = 4.3
        b = clip(t, fill(t, c) + fill(ell(4,4,48), mix(c,'#FFFFFF',.24)) + trim(put(-3, 103+PDY.get(fn.__name__, 0), fn, k), -53, -53, 53, 53)) + f'<path d="{rr(-52.5,-52.5,105,105,20)}" fill="none" stroke="{INK}" stroke-width="5"/>'
        S.W = 5.6
        pic('portraitui', f'1_{5100001+i}', 110, 110, b)

def rev(x, y, w, h, r):
    """rounded rectangle drawn the other way round: a hole"""
    return (f'M{f(x+r)},{f(y)}a{f(r)},{f(r)} 0 0 0 {f(-r)},{f(r)}v{f(h-2*r)}a{f(r)},{f(r)} 0 0 0 {f(r)},{f(r)}h{f(w-2*r)}a{f(r)},{f(r)} 0 0 0 {f(r)},{f(-r)}v{f(-(h-2*r))}a{f(r)},{f(r)} 0 0 0 {f(-r)},{f(-r)}Z')
RING = rr(-62,-62,124,124,27) + rev(-49,-49,98,98,17)
def ring(m, det=''): return part(RING, m, (0,6), hi=(0,1.4), w=5, det=det, dop=1 if not det else .7)
def tiny(x, y, fn, k=1, r=0):
    w = S.W; S.W = 4.4; o = put(x, y, fn, k, r); S.W = w; return o
def crown3(m=GOLD):
    o = part(rp([(-24,12,3),(-29,-12,4),(-13,-3,2),(0,-20,4),(13,-3,2),(29,-12,4),(24,12,3)]), m, (4,5))
    return o + part(rp([(0,-5,1),(7,2,2),(0,9,1),(-7,2,2)]), RED, (2,2), w=S.W*.7)
def bulb(c): return part(ell(0,0,7.5), M(c, mix(c,'#5A1E6E',.35), '#FFFFFF'), (2,3))
def quilt(): return part(ell(0,0,10), WHT, (3,4))
def make_portrait_frames():
    S.W = 5
    haz = fill(''.join(f'M{x},-70h14l-140,140h-14Z' for x in range(-60, 220, 34)), '#4A3A86')
    rainbow = lambda cs: ''.join(fill(f'M{-70+i*28},-80h28v160h-28Z', c) for i, c in enumerate(cs))
    F = {}
    F[5000001] = ring(SKY)
    F[5000002] = ring(M('#FFC92E','#D9741A','#FFF3A8'), haz)
    F[5000003] = ring(PINK, fill(''.join(f'M{x},-70h9v140h-9Z' for x in range(-66, 70, 22)), '#FFC4DC')) + ''.join(put(x, y, quilt, .95) for x in (-54,54) for y in (-54,54))
    F[5000004] = ring(M('#3A3FA0','#20226A','#7F86E8')) + tiny(40,-44, lambda: part('M4,-20A21,21 0 1 0 19,10A17,17 0 0 1 4,-20Z', M('#FFE9A0','#F0A63C','#FFFCE0'), (3,4)), .95, 8) + twinkle(-53,-30,9,'#FFE9A0') + twinkle(-30,-55,7,'#FFE9A0') + twinkle(-40,55,8,'#FFE9A0') + twinkle(55,40,7,'#FFE9A0')
    knob = lambda: part(sm([(-4,12),(-14,10),(-15,0),(-10,-4,.5),(-5,-14),(5,-15),(12,-8),(12,6),(6,12)]), BONE, (3,4))
    F[5000005] = ring(BONE) + ''.join(put(x*51, y*51, knob, 1, {(-1,-1):0,(1,-1):90,(1,1):180,(-1,1):270}[x,y]) for x in (-1,1) for y in (-1,1)) + tiny(0, 51, ui.i_skull, .5)
    F[5000006] = ring(M('#2F8C86','#1A4F74','#7FE0C8')) + ''.join(put(x, y, lambda: bulb(c), 1) for x, y, c in ((-55,-28,'#FFD84A'),(-55,28,'#FF5E6E'),(55,-28,'#FF5E6E'),(55,28,'#FFD84A'),(-28,-55,'#5FDCFF'),(28,-55,'#FFD84A'),(0,55,'#FF9AD0'),(-40,52,'#5FDCFF'),(40,52,'#5FDCFF'),(0,-55,'#FF9AD0')))
    F[5000007] = ring(M('#A55CF5','#5A2AA8','#D6AAFF')) + tiny(0,-49, crown3, .82)
    F[5000026] = ring(GOLD) + tiny(0,-47, crown3, .95) + ''.join(put(x, y, lambda: part(rp([(0,-9,1),(9,0,2),(0,9,1),(-9,0,2)]), m, (2,3)), 1) for x, y, m in ((-55.5,10,RED),(55.5,10,RED),(0,55,DIA)))
    for i, b in F.items(): pic('portraitui', f'0_{i}', 130, 130, b)
    S.W = 5.6

# ================================================================ chests of the carnival, 120 x 120
def party_hat(m, st):
    """0,0 = middle of the lower edge"""
    return part(sm([(-32,0,.2),(-3,-50,.5),(5,-50,.5),(34,0,.2),(0,8)]), m, (6,6), det=fill('M-40,-16L40,-36V-20L-40,0Z', st)) + part(ell(1,-52,12), GOLD, (3,3))
CK.Fest1 = dict(wd=M('#F4455A','#9C1F52','#FF9A8E'), me=M('#FFF4E6','#C9A2C8','#FFFFFF'), cap=None)
CK.Fest2 = dict(wd=M('#8A5CF5','#4A2AA8','#C4AAFF'), me=GOLD, cap=None)
def fest(v, open_):
    k = (None, CK.Fest1, CK.Fest2)[v]; hat = ((M('#3E8CFF','#2248B0','#94C4FF'), '#FFE27A'), (M('#F06AA8','#9A3282','#FFA6C6'), '#FFF4E6'))[v-1]
    sign = lambda: part(rp(star(5,34,18),7), M('#FFF4E6','#C9A2C8','#FFFFFF'), (4,5)) if v == 2 else chest_lock(k)
    if not open_:
        return chest_box(k) + at(0,-94, chest_lid(k, 0)) + at(0, -94 if v == 2 else -92, sign()) + put(-20, -180, lambda: party_hat(*hat), 1, -12)
    o = part(rp([(-94,-84,3),(-92,-140,3),(92,-150,3),(94,-84,3)]), M('#3A1F4E','#3A1F4E'), (0,0), hi=None, inner=fill(ell(0,-84,80,32), '#5A2F6E'))
    return o + put(0, -152, lambda: chest_lid(k, 1), 1, -5) + chest_box(k) + at(0, -72, sign() if v == 2 else part(rr(-18,-10,36,22,7), k['me'], (5,6)))
def make_carnival():
    for v in (1, 2):
        pic('carnival', f'baoxiang_idle_{v}', 120, 120, fit(put(0, 54, lambda: fest(v, 0), .49), 120, 120, 2, cy=1))
        pic('carnival', f'baoxiang_open_{v}', 120, 120, fit(put(0, 54, lambda: fest(v, 1), .49), 120, 120, 2, cy=1))

# ================================================================ piggy banks. Ground 0,0, looks right, 190 wide
class PK:
    Bank1 = dict(m=M('#FF9AB8','#B8508E','#FFD6E0'), sn=M('#FF7FA6','#A84080','#FFC0D2'), cap=None)
    Bank2 = dict(m=M('#8FB6FF','#4A5CC4','#DCE8FF'), sn=M('#6F98F4','#3C4AB0','#BCD2FF'), cap=(M('#F06AA8','#9A3282','#FFA6C6'), M('#FFB3D2','#C25C9E')))
    Bank3 = dict(m=M('#FFC92E','#E07A14','#FFF3A8'), sn=M('#FFB01E','#C8601A','#FFE68A'), cap='crown')
PIG = [(-82,-66),(-66,-112),(-20,-134),(36,-128),(74,-98),(80,-56),(52,-20),(-10,-10),(-62,-24)]
def pig_legs(k):
    o = ''
    for x, m in ((-18,k['sn']),(58,k['sn']),(-50,k['m']),(26,k['m'])):
        if S.W > 7 and m is k['sn']: continue
        d = f'M{x-16},-38H{x+16}L{x+14},-4Q{x+13},2 {x+7},2H{x-7}Q{x-13},2 {x-14},-4Z'
        o += fill(d, m.b) + fill(f'M{x-15},-10H{x+15}L{x+14},-4Q{x+13},2 {x+7},2H{x-7}Q{x-13},2 {x-14},-4Z', m.s) + line(d, S.W)
    return o
def pig_tail(k): return line('M-76,-72Q-98,-66 -100,-82Q-101,-94 -91,-95', 18, INK) + line('M-76,-72Q-98,-66 -100,-82Q-101,-94 -91,-95', 7, k['m'].b)
def pig_ear(k, back=0): return part(sm([(-20,10,.4),(-18,-16),(2,-34,.2),(18,-12),(16,12,.4)]), k['m'], (4,5), inner='' if back else fill(sm([(-8,8),(-8,-8),(2,-20,.3),(9,-6),(8,8)]), k['sn'].s, .6))
def pig_eyes(awake):
    if S.W > 7: return fill(ell(26,-92,8,10), INK) + fill(ell(23,-96,3,3.6), '#FFFFFF') if awake else line('M14,-91Q25,-78 36,-91', S.W)
    if awake: return fill(ell(26,-92,8.5,11), INK) + fill(ell(23.5,-96,3.3,4), '#FFFFFF') + fill(ell(60,-95,7,10), INK) + fill(ell(58,-99,2.8,3.6), '#FFFFFF')
    return line('M15,-94Q26,-82 37,-94M53,-97Q61,-87 69,-97', S.W*1.15)
def pig_face(k):
    if S.W > 7: return part(sm([(46,-66),(62,-82),(84,-76),(90,-56),(74,-40),(52,-46)]), k['sn'], (5,6)) + line('M64,-64V-58M78,-64V-58', 8)
    return part(sm([(30,-62),(46,-78),(74,-74),(86,-56),(72,-38),(42,-42)]), k['sn'], (5,6)) + fill(ell(50,-59,5,7)+ell(68,-59,4.5,6.5), INK) + fill(ell(8,-66,11,7), '#FF5E86', .45)
def pig_body(k):
    o = part(sm(PIG), k['m'], (13,13), inner=fill(sm([(-58,-96),(-34,-118),(-24,-114),(-48,-86),(-58,-82)]), k['m'].h, .85))
    return o + line('M-26,-116Q-6,-124 12,-120', max(S.W*1.5, 9))
def pig(k='Bank1', awake=0, coin_=1, hat=True):
    k = getattr(PK, k) if isinstance(k, str) else k
    small = S.W > 7 and hat and k['cap']; crown = k['cap'] == 'crown'
    o = (put(-8, -138, facecoin if coin_ == 1 else dg, 1.05 if coin_ == 1 else 1.15) if coin_ else '') + pig_tail(k) + pig_legs(k) + ('' if small else put(62, -120, lambda: pig_ear(k, 1), .85, 26)) + pig_body(k)
    if not small: o += put(8 if crown and hat else 22, -118, lambda: pig_ear(k), .95, -8)
    o += pig_eyes(awake) + pig_face(k)
    if hat and crown: o += put(46, -131, crown3, 1.5 if small else 1.1, 14)
    elif hat and k['cap']: o += put(42, -128, lambda: nightcap2(k['cap']), .6, 14)
    return o
def make_piggy():
    for i in (1, 2, 3):
        c = 1 if i == 1 else 2
        pic('piggyui', f'PiggyIcon{i}', 110, 110, fit(put(1, 50, lambda: pig(f'Bank{i}', 0, c, i > 1), .56), 110, 110, 2))
        w = S.W; S.W = 6
        pic('piggyui', f'PiggyLarge{i}', 420, 400, at(0, 150, ground(160, 0) + put(6, 0, lambda: pig(f'Bank{i}', 0, c), 1.75) + (put(-150,-18,facecoin,1.2)+put(150,-16,facecoin,1.05) if i == 1 else gems((-154,-20,1.15,-14),(154,-20,1.1,14)) )))
        S.W = w

# ================================================================ big cards
def shine(x, y, r, n=12, c='#FFE27A', o=.2, a0=0, r0=0):
    """rays of light that fade out, no ink"""
    d = ''; i = uid('g')
    for k in range(n):
        a, b = math.radians(a0+360*k/n), math.radians(a0+360*k/n+180/n)
        d += f'M{f(x+r0*math.cos(a))},{f(y+r0*math.sin(a))}L{f(x+r*math.cos(a))},{f(y+r*math.sin(a))}L{f(x+r*math.cos(b))},{f(y+r*math.sin(b))}L{f(x+r0*math.cos(b))},{f(y+r0*math.sin(b))}Z'
    return (f'<radialGradient id="{i}" gradientUnits="userSpaceOnUse" cx="{f(x)}" cy="{f(y)}" r="{f(r*.97)}"><stop offset=".25" stop-color="{c}" stop-opacity="{o}"/><stop offset="1" stop-color="{c}" stop-opacity="0"/></radialGradient>' + fill(d, f'url(#{i})'))
def roofs(x0, x1, y, c, seed=1, lit=None):
    """far houses in one tone, now and then a window that is awake"""
    d = w_ = ''; x = x0; i = seed
    while x < x1:
        w = (110, 84, 136, 96, 124)[i % 5]; h = (62, 96, 50, 78, 58)[(i*3+1) % 5]; r = (34, 26, 40)[i % 3]
        d += f'M{x},{y}v{-h}h{w}v{h}ZM{x-7},{y-h+6}L{x+w*.2:.0f},{y-h-r}H{x+w*.8:.0f}L{x+w+7},{y-h+6}Z'
        if i % 2: d += f'M{x+w*.28:.0f},{y-h-r-15}h17v30h-17Z'
        if lit and h > 75: w_ += rr(x+w*.5-8, y-h+18, 16, 20, 4)
        x += w; i += 1
    return fill(d, c) + (fill(w_, lit, .75) if lit else '')
def card(w, h, c, edge=18, r=38, sky=None, inner=''):
    m = (c, mix(c,'#1A1456',.52), mix(c,'#FFFFFF',.45)); sky = sky or mix(c,'#1B1F66',.6)
    inn = rr(-w/2+20, -h/2+20, w-40, h-42-edge, 24)
    return slab(w, h, m, r, edge) + fill(rr(-w/2+15, -h/2+15, w-30, h-32-edge, 28), INK) + clip(inn, fill(inn, sky) + inner)
def make_chapter_boxes():
    w, h = 1000, 500
    K = [('#4FCB4A', 'Wood'), ('#3E8CFF', 'Lan'), ('#A55CF5', 'Zi'), ('#FFA51F', 'Gold'), ('#F4455A', 'Red')]
    CK.Gold = dict(wd=M('#FF8A2A','#B8452A','#FFC07A'), me=M('#FFE27A','#E0902A','#FFFBD0'), cap=None)
    for i, (c, k) in enumerate(K):
        sky = ('#1F6E5C', '#2A4CB4', '#5636A4', '#A6432C', '#822458')[i]; x, y = -296, 168
        b = fill(ell(x, 10, 300), mix(sky, c, .2)) + fill(ell(x, 10, 226), mix(sky, c, .38)) + shine(x, 10, 520, 12, '#FFE9A0', .34, 8) + roofs(-520, 520, 150, mix(sky, '#14123E', .32), i, '#FFD35E')
        b += fill('M-520,146H520V260H-520Z', mix(sky, c, .3)) + fill('M-520,146H520v7H-520Z', mix(sky, c, .55)) + fill(ell(x+14, y+8, 168, 24), '#0C0D30', .4)
        b += ''.join(twinkle(a, b_, s_, '#FFE9B0') for a, b_, s_ in ((-90,-170,7),(60,-196,5),(210,-150,6),(350,-190,7),(430,-120,5),(-30,-90,5)))
        fig = put(x, y, lambda: chest(k, 1 if i in (3, 4) else 0), 1.22 if k == 'Zi' else 1.42)
        fig += {0: put(x-148, y-4, lambda: stack(3), 1.05) + put(x+150, y-12, facecoin, 1.1), 1: put(x-146, y-18, dg, 1.15, -14) + put(x+152, y-14, dg, 1, 12), 2: put(x+150, y-26, lambda: scroll(3), .56, 10) + put(x-146, y-16, dg, 1.05, -12),
                3: put(x, y-262, crown3, 2.2, -4) + put(x+154, y-16, facecoin, 1.1) + put(x-152, y-14, facecoin, 1), 4: put(x+154, y-14, dg, 1.15, 12) + put(x-148, y-4, lambda: stack(4), 1.05)}[i]
        pic('mainui', f'MainUI_Shop_ChapterBoxBG_{i+1}', w, h, card(w, h, c, sky=sky, inner=b) + fig)

def big_coin(r=80):
    return part(ell(0,0,r), GOLD, (9,10)) + fill(ell(-2,-2,r*.68), '#E98A18') + fill(ell(1,2,r*.64), '#FFDE5E') + text(0, 1, 'G', r*.86, '#C2560E', o=0)
def gold_thief():
    """a walker who will not let go; 0,0 = middle of the coin"""
    c = Z.A; z = lambda: figures.zombie(c, 95, 0, 0)
    claws = lambda x, f_: put(x, -40, lambda: part(sm([(-15,-16),(-4,-21),(8,-19),(17,-12),(18,2),(15,16,.6),(9,8,.5),(5,19,.6),(-1,9,.5),(-6,18,.6),(-13,6)]), c['skin'], (4,6)), 1.1, 0, f_)
    return clip('M-160,-240H160V20H-160Z', trim(put(-4, 44, z, 1.2), -140, -240, 140, 20)) + big_coin(70) + claws(-52, False) + claws(54, True)
def chain(x0, y0, x1, y1, n):
    """links, every second one seen from its edge"""
    a = math.degrees(math.atan2(y1-y0, x1-x0)); L = math.hypot(x1-x0, y1-y0)/n; o = ''
    pos = lambda i: (x0+(x1-x0)*(i+.5)/n, y0+(y1-y0)*(i+.5)/n)
    d = rr(-L*.74, -15, L*1.48, 30, 15)
    ring_ = lambda: line(d, 22, INK) + line(d, 11, STL.s) + f'<g transform="translate(-1.5,-2)">{line(d, 5, STL.b)}</g>'
    return ''.join(put(*pos(i), ring_, 1, a) for i in range(0, n, 2)) + ''.join(put(*pos(i), lambda: part(rr(-L*.72,-9,L*1.44,18,9), STL, (0,6)), 1, a) for i in range(1, n, 2))
def padlock():
    o = line('M-26,-20V-44A26,26 0 0 1 26,-44V-20', 26, INK) + line('M-26,-20V-44A26,26 0 0 1 26,-44V-20', 14, STL.s) + line('M-27,-20V-45A26,26 0 0 1 24,-46', 9, STL.b)
    return o + part(rr(-46,-26,92,78,18), GOLD, (9,10)) + fill(ell(0,6,10), INK) + line('M0,8V26', 9)
def make_daily():
    w, h = 1000, 330; c = '#FFA51F'; sky = '#3A2A78'; R = [(-60,-120,.8),(40,-60,.62),(150,-128,.7),(270,-70,.6),(380,-122,.78),(452,-40,.6)]
    b = fill(ell(-330,10,290), '#5C348A') + fill(ell(-330,10,200), '#8A4488') + shine(-330, 10, 620, 12, '#FFD86A', .3, 6) + roofs(-520, 520, 96, '#2A2168', 2, '#FFD35E')
    b += fill('M-520,92H520V200H-520Z', '#4C3A8A') + fill('M-520,92H520v6H-520Z', '#7C5CC0')
    b += ''.join(twinkle(x, y, 9*k_, '#FFE27A') for x, y, k_ in R)
    pic('dailymissionui', 'Daily_Gold_Card', w, h, card(w, h, c, 18, 36, sky, b))
    pic('dailymissionui', 'Daily_Gold_Icon', 280, 280, put(1, 66, lambda: put(-84, 62, lambda: stack(2), 1.1) + gold_thief() + put(86, 66, lambda: stack(3), 1.1), .96))
    m = ('#3A4488', '#20265A', '#5F6CBE'); inn = rr(-w/2+20, -h/2+20, w-40, h-60, 24)
    d = clip(rr(-w/2+6, -h/2+6, w-12, h-12, 36), chain(-560, -110, -60, 210, 11) + chain(-560, 160, -60, -180, 11)) + at(-330, 18, padlock(), 1.35)
    pic('dailymissionui', 'Daily_Lock', w, h, f'<g opacity=".8">{fill(rr(-w/2, -h/2, w, h, 42), "#14123E")}</g>' + d)
    # everybody sleeps: no light but the moon's, no frame that asks to be touched
    sleep = fill(ell(-336,10,250), '#222759') + fill(ell(-336,10,170), '#2A3068') + roofs(-520, 520, 140, '#151944', 4) + ''.join(twinkle(x, y, k_, '#5F6CBE') for x, y, k_ in ((-90,-110,7),(60,-70,5),(210,-120,6),(350,-90,7),(440,-30,5)))
    moon = part('M28,-84A88,88 0 1 0 92,34A72,72 0 1 1 28,-84Z', M('#A9AEDE','#626BB4','#D4D8F6'), (9,10)) + line('M-48,8q11,12 22,0', 7)
    inn = rr(-w/2+12, -h/2+12, w-24, h-24, 36)
    pic('dailymissionui', 'Daily_Soon_Card', w, h, clip(inn, fill(inn, '#1C2050') + sleep + at(-336, 14, moon, .86)))

def wb_coin():
    o = part(ell(3,7,49), M('#8A3AA8','#4A1468','#B05CC8'), (0,0), hi=None) + part(ell(-3,-4,49), M('#F4455A','#9C1F52','#FF9A8E'), (7,8), w=S.W*.8) + fill(ell(-3,-4,36), '#7A1A4E')
    return o + put(-3, 6, lambda: ui.i_skull(), 1.02) + put(-3, -24, crown3, 1.02)

def make_coin(): pic('worldbossui', 'WB_Coin', 128, 128, wb_coin())

# ================================================================ divine equipment, 360 x 360, light behind
def aura(c, r=168):
    i = uid('g')
    return (f'<radialGradient id="{i}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="{r}"><stop offset="0" stop-color="{c}" stop-opacity=".85"/><stop offset=".55" stop-color="{c}" stop-opacity=".38"/><stop offset="1" stop-color="{c}" stop-opacity="0"/></radialGradient>' +
            fill(ell(0,0,r), f'url(#{i})') + shine(0, 0, r+8, 12, '#FFF6D0', .75, 8, 40))
def wing(m=WHT):
    """0,0 = root, spreads to the right and up, 110 wide"""
    o = ''
    for d in ([(0,16),(34,26),(70,14),(92,-6,.2),(66,-12),(30,-14),(4,-10)], [(0,4),(30,4),(72,-12),(104,-38,.2),(70,-36),(28,-28),(2,-16)], [(-4,-8),(22,-18),(62,-44),(98,-78,.2),(56,-70),(14,-46),(-8,-22)]): o += part(sm(d), m, (5,6))
    return o
def d_bat():
    b = part(sm([(-130,-13),(-116,-17),(-40,-17),(50,-34),(104,-32),(126,0),(104,32),(50,34),(-40,17),(-116,17),(-130,13)]), M('#FFD98A','#D0702E','#FFF6D0'), (8,14), det=fill('M-140,-40h58v80h-58z', '#F2384E') + fill('M-126,-40h7v80h-7zM-108,-40h7v80h-7z','#A61D5A'))
    b += part(rr(-88,-23,18,46,6), GOLD, (4,8)) + part(rr(34,-39,20,78,7), GOLD, (4,12)) + part(ell(-134,0,17), GOLD, (4,6))
    return b + put(88, 0, lambda: part(rp([(4,-24),(-16,4),(-4,4),(-8,24),(16,-6),(4,-6),(12,-24)],2), M('#8FF0FF','#2D78E6','#FFFFFF'), (2,3), w=S.W*.8), 1, 45)
def d_vest():
    o = put(62, -40, wing, 1.05, -4) + put(-62, -40, wing, 1.05, 4, True)
    d = sm([(-60,-112,.3),(-30,-104),(0,-66),(30,-104),(60,-112,.3),(86,-70),(76,-30,.6),(84,60),(74,112,.4),(0,122),(-74,112,.4),(-84,60),(-76,-30,.6),(-86,-70)])
    return o + part(d, M('#FFF4DC','#C99AC0','#FFFFFF'), (14,14), det=fill('M-62,-130h30v270h-30zM32,-130h30v270h-30zM-110,30h220v28h-220z','#FFC92E')) + line('M0,-66V120', S.W) + part(rp(star(8,30,17,0,-8),4), GOLD, (5,6)) + part(ell(0,-8,9), DIA, (2,3), w=S.W*.8)
def d_ring():
    o = part(ell(0,46,78)+'M-48,46a48,48 0 1 0 96,0a48,48 0 1 0 -96,0Z', GOLD, (12,12), hi=None)
    for x, r in ((-38,-24),(38,24)): o += put(x, -30, lambda: part(rp([(0,-34,4),(20,6,6),(0,26,6),(-20,6,6)]), GOLD, (5,6)), 1, r)
    return o + put(0, -58, diamond, 1.16)
def d_belt():
    o = part(sm([(-150,-26,.4),(-60,-44),(60,-44),(150,-26,.4),(146,30,.4),(60,44),(-60,44),(-146,30,.4)]), M('#F2384E','#8E1D5A','#FF9A8E'), (6,12), inner=line('M-160,-14Q0,-36 160,-14M-160,22Q0,34 160,22', 5, '#FF9A8E'))
    for x in (-108, 108): o += part(ell(x,2,26), GOLD, (6,7)) + part(rp([(x,-11),(x+12,2),(x,15),(x-12,2)],3), DIA, (3,4), w=S.W*.8)
    return o + part(rp([(0,-92,10),(62,-64,14),(82,0,14),(62,64,14),(0,92,10),(-62,64,14),(-82,0,14),(-62,-64,14)]), GOLD, (12,13)) + part(ell(0,0,50), VIO, (8,9)) + part(rp(star(5,36,17,0,2),5), M('#FFF4DC','#E8B86A','#FFFFFF'), (5,6))
def d_glove():
    m = M('#FFF4DC','#C99AC0','#FFFFFF')
    o = part(rp([(-58,60,10),(50,60,10),(62,124,14),(-70,124,14)]), GOLD, (10,10), inner=fill('M-90,84h180v14h-180z', GOLD.s))
    o += part(sm([(-56,74,.4),(-66,20),(-98,-6),(-104,-38),(-76,-46),(-52,-18),(-56,-88),(-34,-106),(-16,-88),(-8,-116),(16,-120),(28,-92),(46,-102),(64,-84),(62,-52),(80,-44),(84,-6),(62,40),(52,74,.4)]), m, (13,14))
    o += line('M-16,-88L-14,-40M28,-92L24,-42M62,-52L54,-20', S.W*.85)
    return o + part(ell(0,22,27), GOLD, (6,7)) + part(ell(0,22,14), M('#5FDCFF','#2D78E6','#FFFFFF'), (3,4), w=S.W*.8)
def d_boot():
    m = M('#4C7DFF','#3146C4','#8FB6FF')
    o = put(-40, -36, wing, 1.15, -14, True)
    o += part(rp([(-52,-116,12),(40,-116,12),(38,-6,26),(104,22,40),(112,80,14),(-60,80,14)]), m, (14,14), inner=fill(sm([(48,20),(82,32),(84,42),(46,32)]), m.h, .8))
    o += part(rr(-66,72,186,32,12), GOLD, (6,10)) + part(rr(-64,-128,116,34,14), GOLD, (6,10)) + line('M-6,-60H36M-8,-32H38', S.W*1.1, '#FFE27A')
    return o + part(rp(star(5,24,12,-12,10),4), GOLD, (4,5))
def make_divine():
    w = S.W; S.W = 6.2
    T = [('#FFB23E', lambda: put(0,0,d_bat,1.02,-45)), ('#FF8A5A', lambda: put(0,0,d_vest,.98)), ('#5FC8FF', d_ring), ('#C07AFF', d_belt), ('#FFD24A', lambda: put(8,-2,d_glove,.96)), ('#5FE0C8', lambda: put(-2,10,d_boot,.94))]
    for i, (c, fn) in enumerate(T): pic('divineequipui', str(i+1), 360, 360, aura(c) + fn() + ''.join(twinkle(a, b, s_) for a, b, s_ in ((-128,-96,15),(132,-60,11),(120,112,14),(-116,118,10))))
    S.W = w

# ================================================================ rigs
RIGS = {}
def bone(i, x, y, body, parent=None):
    return f'<g id="{i}" transform="translate({f(x)},{f(y)})"' + (f' data-parent="{parent}"' if parent else '') + f'>{body}</g>'
def skins(**k):
    """A_B: drawn for both skins"""
    return ''.join(f'<g data-skin="{n.replace("_", " ")}">{b}</g>' for n, b in k.items())
def rig(name, box, *bones, anim=''): RIGS[name] = (box, ''.join(bones), anim)
def write_rigs():
    for name, (box, body, anim) in RIGS.items():
        p = RIG_FILES/f'{name}.svg'; p.parent.mkdir(parents=True, exist_ok=True); w, h = box.split()[2:]
        p.write_text(tidy(f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="{box}" width="{w}" height="{h}">{body}</svg>\n'))
        p.with_suffix('.anim').write_text(anim.strip('\n')+'\n')
def soft(r, c, a=1, mid=.5):
    """round light"""
    i = uid('g')
    return f'<radialGradient id="{i}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="{r}"><stop offset="0" stop-color="{c}" stop-opacity="{a}"/><stop offset=".4" stop-color="{c}" stop-opacity="{a*mid:.2f}"/><stop offset="1" stop-color="{c}" stop-opacity="0"/></radialGradient>' + fill(ell(0,0,r), f'url(#{i})')
def spray(name, n, t0, t1, x0, y0, items, g_=520, spin=260):
    """keys of pieces that fly out and fall, each at its own pace; items: (dx, height, landing y)"""
    o = ''
    for k, (dx, up, down) in enumerate(items):
        i = f'{name}{k+1}'; b = t0+(0,.03,0,.05,.01,.03)[k%6]; e = t1-(0,.16,.06,.22,.1,.02)[k%6]*(t1-t0)/.7; tm = b+(e-b)*(.42,.36,.46,.4,.34,.44)[k%6]
        o += f'  {i} a 0 0|, {t0:.2f} 1, {e-.12:.2f} 1, {e:.2f} 0\n  {i} x 0 0, {b:.2f} 0, {tm:.2f} {dx*.62:.0f}, {e:.2f} {dx}\n  {i} y 0 0, {b:.2f} 0, {tm:.2f} {-up}, {e:.2f} {down}\n  {i} r 0 0, {b:.2f} 0, {e:.2f} {(-1 if dx < 0 else 1)*(spin+(40,-90,120,-40,80,-120)[k%6])}\n'
    return o

PIGGY_ANIM = """
# Asleep on its savings. Full: it can hold no more. Break: swells, cracks, bursts at 0.5 s (the code plays the sound then and closes the window at 1.5 s).
Idle 2.4 loop
  pig sy 0 1, 1.2 1.035, 2.4 1
  pig sx 0 1, 1.2 0.99, 2.4 1
  tail r 0 0, 0.5 8, 1 0, 2.4 0
  ear r 0 0, 1.7 0, 1.8 -9, 1.92 4, 2.05 0, 2.4 0
  coin y 0 0, 1.2 -7, 2.4 0
  hat r 0 0, 1.2 3, 2.4 0
REST
Full 1.2 loop
  pig r 0 0, 0.1 -4, 0.22 4, 0.34 -4, 0.46 4, 0.58 0, 1.2 0
  pig sy 0 1, 0.6 1, 0.72 0.92, 0.86 1.06, 1 1, 1.2 1
  pig y 0 0, 0.72 0, 0.86 -16, 1 0, 1.2 0
  tail r 0 0, 0.1 14, 0.22 -10, 0.34 14, 0.46 -10, 0.58 0, 1.2 0
  ear r 0 0, 0.72 8, 0.88 -12, 1.02 0, 1.2 0
  coin y 0 0, 0.46 0, 0.72 4, 0.88 -34, 1.02 0, 1.2 0
  hat y 0 0, 0.72 0, 0.9 -20, 1.04 0, 1.2 0
AWAKE
Break 1.5
  pig sx 0 1, 0.1 0.96, 0.24 1.1, 0.3 1.06, 0.4 1.2, 0.49 1.34
  pig sy 0 1, 0.1 1.03, 0.24 1.06, 0.3 1.03, 0.4 1.13, 0.49 1.24
  pig r 0 0, 0.1 -3, 0.16 4, 0.22 -5, 0.28 5, 0.34 -6, 0.4 6, 0.46 -4, 0.49 0
  pig a 0 1, 0.49 1|, 0.5 0
PARTS
  shut a 0 1, 0.09 1|, 0.1 0
  wide a 0 0, 0.09 0|, 0.1 1, 0.49 1|, 0.5 0
  wide sy 0 0.3, 0.09 0.3, 0.18 1.25, 0.3 1, 0.48 1.3
  cracks a 0 0, 0.2 0, 0.3 0.7, 0.46 1, 0.49 1|, 0.5 0
  shadow sx 0 1, 0.49 1.25, 0.7 0.8, 0.9 1
  halo a 0 0, 0.2 0, 0.48 0.6, 0.54 1, 1.5 0.85
  halo sx 0 0.5, 0.48 0.8, 0.6 1.25, 0.8 1
  halo sy 0 0.5, 0.48 0.8, 0.6 1.25, 0.8 1
  rays a 0 0, 0.49 0, 0.6 1
  rays r 0 -40, 0.49 -40, 1.5 0
  rays sx 0 0.4, 0.49 0.4, 0.64 1.1, 0.8 1
  rays sy 0 0.4, 0.49 0.4, 0.64 1.1, 0.8 1
  flash a 0 0, 0.46 0, 0.5 1, 0.72 0
  flash sx 0 0.3, 0.46 0.3, 0.7 1.5
  flash sy 0 0.3, 0.46 0.3, 0.7 1.5
  loot a 0 0, 0.49 0|, 0.5 1
  loot sx 0 0.2, 0.49 0.2, 0.66 1.14, 0.78 0.95, 0.9 1
  loot sy 0 0.2, 0.49 0.2, 0.66 1.22, 0.78 0.9, 0.9 1
  loot y 0 0, 0.49 0, 0.64 -36, 0.78 0
  event 0.5 Break
SPRAY
"""
def make_piggy_rig():
    w = S.W; S.W = 6; K = 1.75; B = ('Bank1', 'Bank2', 'Bank3')
    each = lambda fn: skins(**{n: put(0, 0, lambda: fn(getattr(PK, n)), K) for n in B})
    at_ = lambda x, y, fn: (lambda k: at(-x, -y, fn(k)))
    mt = lambda k: M(k['m'].b, k['m'].s, k['m'].h)
    P = [[(-46,-20),(-10,-40),(38,-22),(30,18),(-8,12),(-34,28)], [(-30,-26),(18,-34),(34,4),(6,30),(-28,16)], [(-26,-18),(24,-30),(38,10),(0,30),(-36,12)],
         [(-22,-28),(14,-22),(30,12),(-4,26),(-30,8)], [(-30,-14),(4,-32),(32,-10),(20,24),(-20,22)], [(-20,-24),(26,-18),(22,18),(-12,26),(-28,4)]]
    shard = lambda i: (lambda k: part(rp([(*p, 5) for p in P[i]]), mt(k), (7,9), hi=None))
    S_ = [(-245,190,30),(-150,360,36),(-70,270,20),(80,400,24),(160,250,34),(250,300,28)]
    L_ = [(-210,300,66),(-120,440,40),(-40,350,0),(60,470,10),(130,320,50),(220,400,70)]
    loot = skins(Bank1=put(0,0,lambda: many(facecoin,1.5,[(0,-110),(-40,-76),(40,-76),(-76,-38),(76,-38),(0,-38)]),1.3),
                 Bank2_Bank3=put(0,0,lambda: many(dg,1.5,[(0,-112,-3),(-38,-74,-14),(40,-74,12),(-74,-36,-16),(76,-36,14),(0,-70,2),(0,-36,0)]),1.3))
    plain = lambda: part(ell(0,0,26), GOLD, (5,6)) + fill(ell(0,0,15), '#E98A18')
    fly = lambda i: put(0,0,plain,1.15) if i % 2 else skins(Bank1=put(0,0,plain,1.05), Bank2_Bank3=put(0,0,dg,1.25))
    off = lambda names, v=0: ''.join(f'  {n} a 0 {v}\n' for n in names)
    fx = ['halo','rays','flash','loot','cracks']+[f'shard{i}' for i in range(1,7)]+[f'loot{i}' for i in range(1,7)]
    parts_ = ['tail','coin','ear_back','body','ear','snout','hat']
    anim = (PIGGY_ANIM.replace('REST\n', off(['wide']+fx)).replace('AWAKE\n', off(['shut']+fx)).replace('PARTS\n', ''.join(f'  {n} a 0 1, 0.49 1|, 0.5 0\n' for n in parts_))
            .replace('SPRAY\n', spray('shard', 6, .49, 1.2, 0, 0, S_, spin=300) + spray('loot', 6, .5, 1.4, 0, 0, L_, spin=200)))
    CR = 'M-30,-116L-18,-92L-34,-74L-20,-50L-32,-30M-18,-92L6,-82L14,-60M6,-82L16,-104M-34,-74L-58,-70M-20,-50L2,-38'
    crack = lambda: line(CR, S.W*1.25, '#FFFBE0') + line(CR, S.W*.5, '#FFB52E')
    hat = skins(Bank2=put(0,0,lambda: nightcap2(PK.Bank2['cap']),.6*K,14), Bank3=put(0,0,crown3,1.1*K,14))
    ear_x = {'Bank3': 8}
    rig('Piggy', '-330 -560 660 620', bone('shadow', 0, 0, fill(ell(12,4,165,26), '#0C0D30', .5)), bone('halo', 0, -130, soft(300, '#FFC24A', .75)), bone('rays', 0, -130, shine(0,0,310,12,'#FFF0B0',.75,7.5,20)),
        bone('pig', 0, 0, ''), bone('coin', -8*K, -138*K, skins(Bank1=put(0,0,facecoin,1.05*K), Bank2=put(0,0,dg,1.15*K), Bank3=put(0,0,dg,1.15*K)), 'pig'),
        bone('tail', -74*K, -72*K, each(at_(-74,-72,pig_tail)), 'pig'), bone('ear_back', 62*K, -114*K, skins(**{n: put(0,-6*K,lambda: pig_ear(getattr(PK,n),1),.85*K,26) for n in B}), 'pig'),
        bone('body', 0, 0, each(lambda k: pig_legs(k)+pig_body(k)), 'pig'), bone('ear', 22*K, -108*K, skins(**{n: put((ear_x.get(n,22)-22)*K,-10*K,lambda: pig_ear(getattr(PK,n)),.95*K,-8) for n in B}), 'pig'),
        bone('cracks', 0, 0, put(0,0,crack,K), 'pig'), bone('shut', 42*K, -92*K, put(0,0,lambda: at(-42,92,pig_eyes(0)),K), 'pig'), bone('wide', 42*K, -92*K, put(0,0,lambda: at(-42,92,pig_eyes(1)),K), 'pig'),
        bone('snout', 58*K, -58*K, each(at_(58,-58,pig_face)), 'pig'), bone('hat', 44*K, -130*K, hat, 'pig'), bone('loot', 0, 0, loot),
        *[bone(f'shard{i+1}', x*K, y*K, each(shard(i))) for i, (x, y) in enumerate(((-60,-60),(-46,-100),(-8,-116),(30,-108),(56,-80),(40,-40)))], *[bone(f'loot{i+1}', 0, -90, fly(i)) for i in range(6)],
        bone('flash', 0, -130, soft(290, '#FFFBE0', 1, .8)), anim=anim)
    S.W = w
